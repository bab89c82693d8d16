/*
 * Hands GuildDonateNotification its donation, which has to be set on creation, and asks for the
 * overlay and the balance.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>What the player wants to give to.</summary>
public sealed class GuildDonateNotificationData : BaseNotificationData
{
    public required IGuildDonation Donation { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
