using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>Runs while the player brings a plaster to a patient.</summary>
public class HealAnimalInputMode(DragDropManager manager, object draggedObject, HealAnimalControl controle)
    : AnimalNeedInputMode(manager, draggedObject, controle, "hint_heal_animal_input_mode")
{
    protected override NeedType GetNeedType() => NeedType.Heal_Rehab;

    /// <summary>The plaster leaves the hand, which would hide how the scratches go.</summary>
    protected override void OnAnimalNeedFullfilled(AnimalNeedFulfilledMessage message)
    {
        Manager.DestroyCursor();
        base.OnAnimalNeedFullfilled(message);
    }
}
