using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The contest whose prizes the player wants to see.</summary>
public sealed class GuildContestRewardsInfoNotificationData : BaseNotificationData
{
    public required IGuildContest Contest { get; init; }
    public required string TemplateId { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
