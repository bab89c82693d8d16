/*
 * Shows the prize bands of a contest and marks the one in which the player's guild stands.
 * ProcessData shows the waiting sign and asks the contest manager for the guild's ranking; the
 * message that answers it fills in the rank and the rows. The popup closes when the guild is left.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Guilds.Contests;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Lists what each place in a contest brings, and where the player's guild stands now.</summary>
public sealed class GuildContestRewardsInfoNotification : AbstractNotification<GuildContestRewardsInfoNotificationData>
{
    public Text RankText = null!, Guildname = null!;
    public SwipeListConfig RewardsListConfig = null!;
    public SceneObject WaitingForServer = null!;

    private IGuildManager Guilds => Services.GetService<IGuildManager>();

    protected override void Init()
    {
        // Has to come before the request in ProcessData, which the manager may answer from a
        // ranking it already knows.
        ListenTo<GuildContestRankingReceivedMessage>(OnRankingReceived);
        ListenTo<GuildLeftMessage>(_ => Close());
        base.Init();
    }

    protected override void ProcessData(GuildContestRewardsInfoNotificationData data)
    {
        (Guildname.Content, RankText.Content) = (Guilds.Guild?.Name ?? "", "");
        (WaitingForServer.ActiveSelf, RewardsListConfig.Object.ActiveSelf) = (true, false);
        Guilds.GetContestManager().FetchRankingPageForUserGuild($"{data.Contest.Id}", 1);
    }

    private void OnRankingReceived(GuildContestRankingReceivedMessage message)
    {
        // Rankings are published to all listeners, so one that was asked for elsewhere may belong
        // to another contest.
        if (message.ContestId != $"{Data.Contest.Id}") return;
        // Who has given nothing wins nothing, wherever he stands.
        var rank = message.ScoreList.Find(score => score.GuildId == Guilds.Guild?.Id && score.Score > 0)?.Rank;
        // The rank is also missing if the guild's line is not in the ranking received; then no
        // band is highlighted either.
        RankText.Content = rank is null ? Loca.Get("popup_guild_contest_rewards_info_text_no_rank")
            : Loca.Get("popup_guild_contest_rewards_info_text", "rank", $"{rank}");
        (WaitingForServer.ActiveSelf, RewardsListConfig.Object.ActiveSelf) = (false, true);

        // The template has to be among those given to the manager's Initialize, since First throws
        // if none has this id.
        var template = Guilds.GetContestManager().GetTemplates().First(template => template.Id == Data.TemplateId);
        var prize = Services.GetService<IProductManager>().FindTemplate(Data.Contest.RewardProductId);
        RewardsListConfig.Show(
            template.RewardInfos.OrderBy(static band => band.MinRank),
            (GuildContestRewardInfoViewModel row, GuildContestRewardInfo band) =>
                row.SetData(band, prize, highlight: rank is { } place && band.Holds(place)),
            static row => row.SetData(null, null, highlight: false));
    }
}
