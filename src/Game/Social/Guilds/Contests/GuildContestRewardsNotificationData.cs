using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>What the player has won. Of each contest he is told once.</summary>
public sealed class GuildContestRewardsNotificationData : BaseNotificationData
{
    public required VOGuildContestReward Reward { get; init; }

    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    public override bool Equals(INotificationData other) =>
        other is GuildContestRewardsNotificationData { Reward.ContestId: var contest } && contest == Reward.ContestId;
}
