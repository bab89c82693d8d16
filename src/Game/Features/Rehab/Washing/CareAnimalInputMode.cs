using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Rehab.Washing;

/// <summary>Runs while the player rubs the sponge over as many dirty patients as he likes. It ends when he lets go.</summary>
public class CareAnimalInputMode(DragDropManager manager, object draggedObject, CareAnimalControl controle)
    : AnimalNeedInputMode(manager, draggedObject, controle, "hint_clean_enclosure_input_mode")
{
    public override void Start()
    {
        Targets.AddRange(
            from other in Session.Residents
            where other != Control.Animal && other.Owner.GetModule<AnimalCareModule>() is { IsDirty: true }
            select other.Owner);
        base.Start();
    }

    protected override NeedType GetNeedType() => NeedType.Care_Rehab;

    /// <summary>A patient that the camera carries under the resting sponge isn't washed by that.</summary>
    protected override bool Use(Ray ray, bool moved) => moved && base.Use(ray, moved);

    protected override void OnLetGo()
    {
        if (Animals.Count > 0) Session.Commit();
    }
}
