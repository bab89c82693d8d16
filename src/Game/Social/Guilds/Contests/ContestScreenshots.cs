/*
 * Brings the game into a state in which the windows and popups of contests have something to show.
 * Both initializers run TakePart, which raises the player's level, sets up a guild, asks for the
 * open contests and, where it can, enters one and gives an animal. It leaves its choice in the
 * contest field, from which most of the popups in Steps take their data. When no contest is open,
 * a past one is used instead. Each request is followed by a wait for its answer, as the next step
 * builds on it.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Overview;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Signs the guild up for a contest, if the player may, and shows the windows and popups of contests for their pictures.</summary>
internal sealed class ContestScreenshots : ScreenshotCatalogue
{
    /// <summary>There are no contests for players below it.</summary>
    private const int FirstLevel = 18;

    /// <summary>
    /// Set at the end of TakePart, so nothing may read it earlier.
    /// </summary>
    private IGuildContest contest = null!;

    /// <summary>
    /// The popups' data comes from lambdas, so that the contest field is read when a popup is
    /// opened and not when this list is built.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildContestWindow)),
        new(typeof(GuildContestParticipationWindow)),
        Popup<GuildContestDonationNotification>(() => new GuildContestDonationNotificationData { Contest = contest }),
        Popup<GuildContestGlobalRankingNotification>(() => new GuildContestGlobalRankingNotificationData { Contest = contest }),
        Popup<GuildContestGuildRankingNotification>(() => new GuildContestGuildRankingNotificationData
        {
            GuildScores = contest.Score, ProductName = ((AnimalContest)contest).Product.Translation,
        }),
        Popup<GuildContestParticipationInfoNotification>(() => new GuildContestParticipationInfoNotificationData
        {
            Contest = contest, ActiveContest = contest, ParticipateEnabled = true,
        }),
        Popup<GuildContestRewardsInfoNotification>(
            () => new GuildContestRewardsInfoNotificationData { Contest = contest, TemplateId = contest.TemplateId }),
        Popup<GuildContestRewardsNotification>(static () => new GuildContestRewardsNotificationData { Reward = SampleReward }, "button_redeem"),
    ];

    private static IGuildContestManager Contests => ServiceLocator.GetService<IGuildManager>().GetContestManager();

    /// <summary>
    /// Made up from the first template, which must have at least one entry in RewardInfos. The rank
    /// is that entry's MaxRank, so that it suits the template.
    /// </summary>
    private static VOGuildContestReward SampleReward
    {
        get
        {
            var template = Contests.GetTemplates()[0];
            return new()
            {
                TemplateId = template.Id, Rank = template.RewardInfos[0].MaxRank, ProductId = "product_animal_rabbit",
                RewardAction = new AddProductAction { ProductId = "product_animal_bear_moon", Amount = 2 },
            };
        }
    }

    public override IEnumerator InitializeWindows() => TakePart();

    public override IEnumerator InitializeNotifications() => TakePart();

    private IEnumerator TakePart()
    {
        var levels = ServiceLocator.GetService<IUserLevelProvider>();
        // If the level needs 5000 points and the player has 4200, 800 are granted. For a player
        // who is already there the result is zero or less, and nothing is granted.
        var lacking = levels.GetLevelTemplateByLevel(FirstLevel)!.NeededXp - levels.Level!.Xp;
        if (lacking > 0) new GrantFreeXpCommand((int)lacking).Execute();
        yield return GuildScreenshots.SetupGuildData();
        yield return SendCommands();

        List<IGuildContest>? open = null, past = null;
        // Both subscriptions stand before the requests, so that no answer can come before somebody
        // listens. They are disposed of when the iterator ends.
        using var openToken = Bus.Subscribe<GuildContestForParticipationReceivedMessage>(message => open = message.Contests);
        using var pastToken = Bus.Subscribe<GuildPastContestsReceivedMessage>(message => past = message.PastContests);
        Contests.RefreshAllActiveContests();
        yield return Await(() => open is not null, "the contests are known");
        if (open is [var next, ..])
        {
            // The guild's own contests are asked for separately, because the open ones don't tell
            // whether the guild has entered.
            Contests.RefreshCurrentContest(force: true);
            yield return Await(() => Contests.ActiveGuildContests is not null, "the guild's own contest is known");
            // Null would mean that the list isn't known yet, which the wait above rules out. A
            // guild that is already in a contest skips entering and giving.
            if (Contests.ActiveGuildContests is [] && GuildScreenshots.May(GuildDeed.EnterContest))
            {
                Contests.ParticipateInContest($"{next.Id}");
                yield return Await(static () => Contests.ActiveGuildContests is [_, ..], "the guild takes part in a contest");
                Give();
                yield return SendCommands();
                // The list at hand was fetched before the gift, so it is asked for again until the
                // first contest has a score. Without that, the guild's ranking could be empty in
                // its picture.
                Contests.RefreshCurrentContest(force: true);
                yield return Await(static () => Contests.ActiveGuildContests is [{ Score.Count: > 0 }, ..], "it has counted what the player gave");
            }
            // The contest that the guild is in goes first, as it can have scores; otherwise the
            // first open one is shown.
            contest = Contests.ActiveGuildContests is [var entered, ..] ? entered : next;
        }
        else
        {
            // The next ones begin a few minutes after the last.
            Contests.GetPastContests();
            yield return Await(() => past is not null, "the past contests are known");
            contest = past![0];
        }
    }

    /// <summary>The first that the guild gives.</summary>
    private static void Give()
    {
        var contest = (AnimalContest)Contests.ActiveGuildContests![0];
        // Nothing is taken from the warehouse, hence the empty dictionary: one animal is bought at
        // its shop price and given at once.
        ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(new DonateToContestCommand(
            contest, new Dictionary<MongoId, int>(), contest.Product.GetExtensionData<IShopItem>()!.Price!, 1));
    }
}
