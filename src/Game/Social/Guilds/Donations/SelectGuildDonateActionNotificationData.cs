/*
 * Carries the templates into SelectGuildDonateActionNotification, which filters and sorts them
 * itself.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>What the guild could collect for.</summary>
public sealed class SelectGuildDonateActionNotificationData : BaseNotificationData
{
    /// <summary>
    /// Whoever creates the data must give a list, though it may be empty.
    /// </summary>
    public required IReadOnlyList<IGuildDonationTemplate> DonationTemplates { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
