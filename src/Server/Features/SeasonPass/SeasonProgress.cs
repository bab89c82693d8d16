/*
 * Keeps each player's Season document: which season he is in, his points, his open rows and what
 * he has claimed. ActivateSeasonPass must come first, as it sets the Id that Joined compares
 * before a reward is claimed or a level is bought; the quiz and the shop pass through Joined too.
 * Levels are not stored but worked out from Xp by LevelOf, so whatever changes Xp changes what can
 * be claimed.
 */
using System.Globalization;
using System.Text.Json;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>Takes players through a season, and pays each of its rewards once.</summary>
internal sealed class SeasonProgress(
    Tables tables, EventCalendar calendar, Rewards rewards, Payments payments, GameConstants constants) : IFeature
{
    private readonly IReadOnlyList<SeasonRow> rows = tables.Read<SeasonRow>("season");

    /// <summary>None before a player's first season, or if a Thai machine once named it by its own years, which are 543 ahead.</summary>
    [UserRecord("season_pass")]
    public object? Told(Player player)
    {
        var season = player.Get<Season>();
        // The check for an empty Id has to stand first, since EndOf parses the Id and would throw
        // on an empty one.
        return season.Id == "" || EndOf(season) > player.Now.AddYears(500) ? null : new
        {
            SeasonPassId = season.Id,
            ExpiresStandard = EndOf(season),
            ExpiresPremium = EndOfTier(SeasonPassType.Premium),
            ExpiresVip = EndOfTier(SeasonPassType.Vip),
            SeasonXp = season.Xp,
            CurrentLevel = LevelOf(season),
            QuestionsAnswered = season.Answers,
            RewardsClaimed = season.Claimed,
        };

        // A row that is not open is told as having ended in 1970.
        DateTimeOffset EndOfTier(SeasonPassType tier) => season.Tiers.Contains(tier) ? EndOf(season) : DateTimeOffset.UnixEpoch;
    }

    /// <summary>
    /// A quarter that starts in October 2024 gives "season_2024_10". EndOf parses this very form,
    /// and NumberInYear takes the month from its last two digits: 10 / 3 = 3 seasons before it.
    /// </summary>
    public static string IdOf(DateTimeOffset start) => string.Create(CultureInfo.InvariantCulture, $"season_{start:yyyy_MM}");

    /// <summary>Its id says so, however the clock was set when he began it.</summary>
    public DateTimeOffset EndOf(Season season) =>
        calendar.At(DateTime.ParseExact(season.Id, "'season_'yyyy_MM", CultureInfo.InvariantCulture).AddMonths(3));

    /// <summary>How many have gone before it in its year.</summary>
    public static int NumberInYear(string season) => int.Parse(season[^2..], CultureInfo.InvariantCulture) / 3;

    /// <summary>The season of a deed. What is still on its way when the next one begins belongs to the last.</summary>
    public Season Joined(Player player, string seasonPassId) =>
        player.Get<Season>() is { Id: not "" } season && season.Id == seasonPassId ? season
            : throw new Refusal($"The player is not in the season {seasonPassId}.");

    [Command]
    public void ActivateSeasonPass(Player player, string seasonPassId)
    {
        // His clock may be a little ahead.
        var quarter = player.HasCome(calendar.Quarter(1)) ? 1 : 0;
        // Exactly one season can be begun at a time: as soon as the next quarter has come for the
        // player, the one before it is refused.
        if (seasonPassId != IdOf(calendar.Quarter(quarter))) throw new Refusal($"{seasonPassId} is not running.");
        var season = player.Get<Season>();
        // Without this a second call would wipe the points and claims of the running season.
        if (season.Id == seasonPassId) throw new Refusal($"{seasonPassId} has begun already.");
        (season.Id, season.Xp) = (seasonPassId, 0);
        // Claims hold only a row and a level, not a season, so old ones would block the same
        // rewards in the new season. Rewards left unclaimed are out of reach from here on, as
        // Joined refuses the old id.
        season.Tiers.Clear();
        season.Claimed.Clear();
        season.Answers.Clear();
    }

    [Command]
    public void ClaimSeasonPassReward(Player player, string seasonPassId, int level, SeasonPassType tier, JsonElement actionParams)
    {
        var season = Joined(player, seasonPassId);
        if (level > LevelOf(season) || rows.FirstOrDefault(row => row.Level == level) is not { } reached)
            throw new Refusal($"Level {level} of the season is not reached.");
        if (tier != SeasonPassType.Standard && !season.Tiers.Contains(tier)) throw new Refusal($"The row \"{tier}\" is not open.");
        // Claim is a record and compares by value, so Add returns false for a row and level
        // already taken. It comes last of the checks because it also makes the mark, and a refused
        // claim must leave none.
        if (!season.Claimed.Add(new(tier, level))) throw new Refusal($"The reward {level} \"{tier}\" has been taken.");
        rewards.Grant(player, [reached.RewardOf(tier)], actionParams);
    }

    [Command]
    public void BuySeasonPassLevelUp(Player player, string seasonPassId, int amountLevel, Price pricePayed)
    {
        var season = Joined(player, seasonPassId);
        var wanted = rows.FirstOrDefault(row => row.Level == LevelOf(season) + amountLevel);
        // An amount of 0 would find the present level and a negative one a lower level, whose
        // points would then replace the player's own. A missing row means that the track ends
        // before the wanted level.
        if (amountLevel < 1 || wanted is null) throw new Refusal($"There are not {amountLevel} more levels.");
        var price = SeasonTrack.PriceOf(
            amountLevel, (float)constants[SeasonTrack.LevelPrice], (float)constants[SeasonTrack.SeveralDiscount]);
        payments.TakeAgreed(player, new BalancePrice(price, Currency.Premium), pricePayed);
        // The points are set to the mark of the wanted level, not added: if level 7 needs 700, a
        // player with 450 at level 4 who buys 3 levels has 700 afterwards.
        season.Xp = wanted.SeasonXp;
    }

    /// <summary>
    /// Adds to whatever season the player is in, without asking for its id. Points that come before
    /// his first season are lost when ActivateSeasonPass sets Xp to 0.
    /// </summary>
    [Action]
    public void GrantSeasonPassXp(Player player, long amount) => player.Get<Season>().Xp += amount;

    private int LevelOf(Season season) => SeasonTrack.LevelAt(rows.Select(row => (long)row.SeasonXp), season.Xp);
}
