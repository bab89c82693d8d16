using System.Text.Json;
using Halvorn.Fennic.Rules.Guilds.Contests;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>
/// Hands out the prizes of contests that are over. A guild gets them as soon as any of its members asks for news, however long that takes,
/// and each of them fetches his own.
/// </summary>
internal sealed class ContestWinnings : IFeature
{
    private readonly Guilds guilds;
    private readonly GuildContests contests;
    private readonly ContestCalendar calendar;
    private readonly ContestRivals rivals;
    private readonly Catalogue catalogue;
    private readonly Rewards rewards;

    public ContestWinnings(
        Guilds guilds, GuildNews news, GuildContests contests, ContestCalendar calendar, ContestRivals rivals, Catalogue catalogue,
        Rewards rewards)
    {
        (this.guilds, this.contests, this.calendar, this.rivals) = (guilds, contests, calendar, rivals);
        (this.catalogue, this.rewards) = (catalogue, rewards);
        news.Add(Tell);
    }

    [Call("guild")]
    public IEnumerable<ContestPrizes.Prize> GetPendingContestRewards(Player player) => player.Read<ContestPrizes>().Waiting;

    /// <param name="player">Who has won it.</param>
    /// <param name="rewardId">Of several, which one.</param>
    /// <param name="actionParams">The names that his game has given to what he gets.</param>
    [Command]
    public void RedeemContestReward(Player player, string rewardId, JsonElement? actionParams)
    {
        var waiting = player.Get<ContestPrizes>().Waiting;
        if (waiting.Find(prize => prize.Id == rewardId) is not { } prize) throw new Refusal("There is no such prize.");
        waiting.Remove(prize);
        rewards.Grant(player, [prize.Reward], Wire.Element(new[] { actionParams }));
    }

    private void Tell(GuildSender sender, Dictionary<string, object> news)
    {
        var current = contests.CurrentOf(sender);
        if (current is not null) rivals.GoOn(sender.Player.Documents, current, sender.Now);
        // However rarely and shortly its members look in, none is left out.
        foreach (var contest in sender.Get<ContestDiary>().Entered.Select(calendar.Find).OfType<Contest>())
            if (sender.Member.Joined < contest.End && contest.Closed <= sender.Now) Settle(sender, contest);

        news["has_active_contests"] = current is not null;
        if (calendar.OnAt(sender.Now).FirstOrDefault() is { } latest) news["last_all_contest_update"] = latest.Start;
        if (sender.Player.Read<ContestPrizes>().Changed is { } changed) news["last_contest_rewards_update"] = changed;
    }

    private void Settle(GuildSender sender, Contest contest)
    {
        var (documents, entry) = (sender.Player.Documents, sender.Get<ContestEntry>(contest.Id));
        if (entry.Rank is not null) return;
        rivals.GoOn(documents, contest, sender.Now);
        // In the order of the rankings. They show what was given last only from the next message on, and he may have left by then.
        var places = rivals.FieldOf(documents, contest).Guilds.Distinct()
            .OrderByDescending(guild => documents.Read<ContestEntry>(guild, contest.Id).Total)
            .ThenBy(guild => guild, StringComparer.Ordinal).ToList();
        var rank = entry.Total == 0 ? 0 : places.IndexOf(sender.Guild.Id) + 1;
        entry.Rank = rank;
        if (rank == 0) return;

        var band = RankBands.Of(calendar.BandsOf(contest), rank);
        guilds.GrantXp(documents, sender.Guild, band.GuildXp, sender.Now);
        sender.Note("contest_reward", new { contest.Variant.ProductId, rank });
        var parts = band.PartsOf(catalogue[contest.Variant.Reward].ConvertibleInfo!.RequiredAmount);
        var reward = Entry.Parse($"AddProductAction product_id={contest.Variant.Reward} amount={parts}");
        foreach (var member in sender.Guild.Members.Where(member => !member.LivesByHimself && member.Joined < contest.End))
        {
            var prizes = documents.Get<ContestPrizes>(member.UserId);
            prizes.Waiting.Add(new(
                ObjectId.New(), contest.Id, contest.Template, member.UserId, contest.Variant.ProductId, rank, sender.Now, reward));
            prizes.Changed = sender.Now;
        }
    }
}
