/*
 * Shows a finished contest's result from the reward in its data. The reward itself brings the rank
 * and the action to display, while the guild's experience is looked up in the contest template's
 * bands and the name in the product templates.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Guilds.Contests;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Tells the player which place his guild has reached, and what he gets for it.</summary>
public sealed class GuildContestRewardsNotification : AbstractNotification<GuildContestRewardsNotificationData>
{
    public Text GuildPoints = null!, RankReached = null!, ContestName = null!, FlavourText = null!;
    public ActionViewModel Action = null!;

    protected override void ProcessData(GuildContestRewardsNotificationData data)
    {
        var (reward, contests) = (data.Reward, Services.GetService<IGuildManager>().GetContestManager());
        // A reward action that can't be visualized becomes null here.
        Action.Action = reward.RewardAction as IVisualizableAction;
        RankReached.Content = $"{reward.Rank}";
        var bands = contests.GetTemplates().FirstOrDefault(template => template.Id == reward.TemplateId)?.RewardInfos;
        // Without a template or bands the text stays empty, and RankBands.Of is not called, so it
        // always has at least one band to choose from.
        GuildPoints.Content = bands is [_, ..] ? StringUtils.FormatNumber(RankBands.Of(bands, reward.Rank).GuildXp) : "";
        var name = Services.GetService<IProductManager>().FindTemplate(reward.ProductId)?.Translation ?? "";
        ContestName.Content = Loca.Get("guild_contest_rewards_notification_contest_name", "product", name);
        FlavourText.Content = Loca.Get("guild_contest_rewards_notification_description", "name", name, "rank", $"{reward.Rank}");
    }
}
