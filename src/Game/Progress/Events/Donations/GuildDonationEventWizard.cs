/*
 * Opens the GuildDonationEventWindow for its event, which must be set before the call.
 */
namespace Halvorn.Fennic.Progress.Events.Donations;

/// <inheritdoc/>
public sealed class GuildDonationEventWizard : EventWizard<GuildDonationEvent>
{
    public override void OpenEventPopup() => Open(typeof(GuildDonationEventWindow), new GuildDonationEventWindowAction(Event!));
}
