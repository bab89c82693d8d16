/*
 * Takes a dragged PillContainer as the remedy for the Drug_Rehab need and leaves the rest of the
 * need's course to the base class.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>Lets a patient ask for its medicine, and swallow what is meant for it.</summary>
public class AnimalDrugModule(AnimalDataProvider animal, IMessageBus messageBus, IInputManager inputManager, PinModule pins)
    : AnimalNeedModule(animal, messageBus, inputManager, pins)
{
    public override NeedType NeedType => NeedType.Drug_Rehab;

    public override void HandleDragOver(object? dragged)
    {
        // Medicine for another patient is ignored, as is any once the need no longer counts as
        // unserved.
        if (dragged is not PillContainer pills || pills.Animal != Animal || !IsUnserved) return;
        Animal.PlaySound("animal_heal");
        Relieve();
    }
}
