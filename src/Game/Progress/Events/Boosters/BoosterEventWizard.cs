/*
 * Opens the pack window with the wizard's current event as its action.
 */
namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <inheritdoc/>
public sealed class BoosterEventWizard : EventWizard<BoosterEvent>
{
    public override void OpenEventPopup() => Open(typeof(BoosterEventWindow), new BoosterEventWindowAction(Event!));
}
