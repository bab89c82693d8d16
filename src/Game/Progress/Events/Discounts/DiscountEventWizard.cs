/*
 * Opens the DiscountEventWindow for its event, which must be set before the call.
 */
namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <inheritdoc/>
public class DiscountEventWizard : EventWizard<DiscountEvent>
{
    public override void OpenEventPopup() => Open(typeof(DiscountEventWindow), new DiscountEventWindowAction(Event!));
}
