/*
 * Opens XpEventWindow for the wizard's event, which must be set by then.
 */
namespace Halvorn.Fennic.Progress.Events.Experience;

/// <inheritdoc/>
public sealed class XpEventWizard : EventWizard<XpEvent>
{
    public override void OpenEventPopup() => Open(typeof(XpEventWindow), new XpEventWindowAction(Event!));
}
