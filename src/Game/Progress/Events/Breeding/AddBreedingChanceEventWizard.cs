/*
 * Opens the breeding chance window, handing it the wizard's current event as the action.
 */
namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <inheritdoc/>
public sealed class AddBreedingChanceEventWizard : EventWizard<AddBreedingChanceEvent>
{
    public override void OpenEventPopup() => Open(typeof(AddBreedingChanceEventWindow), new AddBreedingChanceEventWindowAction(Event!));
}
