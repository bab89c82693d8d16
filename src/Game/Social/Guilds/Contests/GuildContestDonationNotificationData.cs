using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The contest that the player wants to give animals to.</summary>
public sealed class GuildContestDonationNotificationData : BaseNotificationData
{
    public required IGuildContest Contest { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
