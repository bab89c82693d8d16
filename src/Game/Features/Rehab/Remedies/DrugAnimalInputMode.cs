/*
 * Handles the dragging of medicine for the Drug_Rehab need. When the need is fulfilled it tilts
 * the cursor and publishes a pill effect at the patient's middle, then lets the base class go on.
 */
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>Runs while the player brings medicine to a patient, over whom the bottle tips.</summary>
public class DrugAnimalInputMode(DragDropManager manager, object draggedObject, DrugAnimalControl controle)
    : AnimalNeedInputMode(manager, draggedObject, controle, "hint_drug_animal_input_mode")
{
    protected override NeedType GetNeedType() => NeedType.Drug_Rehab;

    protected override void OnAnimalNeedFullfilled(AnimalNeedFulfilledMessage message)
    {
        Manager.Cursor?.Tilt(TiltTime);
        // Any option other than Normal gets the premium effect. This relies on the item that
        // DrugAnimalControl hands to its base.
        var pills = Control.DragContainer!.PriceOption == PriceOptionType.Normal ? "Pills" : "PillsPremium";
        Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(message.Animal.Middle(), new(0, 1, 0), pills)));
        base.OnAnimalNeedFullfilled(message);
    }
}
