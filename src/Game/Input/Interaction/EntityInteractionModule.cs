using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Input.Interaction;

/// <summary>Brings what the player does to an entity to those of its modules that have an answer.</summary>
public sealed class EntityInteractionModule : IGameEntityModule
{
    public GameEntity Owner { get; set; } = null!;

    /// <returns>Whether something came of it.</returns>
    public bool Interact(InteractionType type) => type switch
    {
        InteractionType.Click => Click(),
        InteractionType.HeldDown => HoldDown(),
        InteractionType.Drop => Drop(),
        InteractionType.DragOver => DragOver(),
        _ => false,
    };

    /// <summary>Somebody would take what the player drags.</summary>
    public bool MayDrop() =>
        DragDropManager.ItemBeingDragged is { } dragged && Owner.GetModules<IEntityDropHandler>().Any(module => module.MayDrop(dragged));

    private bool Click()
    {
        var ownPark = ServiceLocator.GetService<IInstanceManager>().IsOwn;
        foreach (var module in Owner.GetModules<IEntityClickedModule>())
            if (module.EntityClicked(ownPark)) return true;
        return false;
    }

    private bool HoldDown()
    {
        if (ParkInputComponent.Instance.GetCurrentCellOnHigherGround(0) is not { } cell) return false;
        var any = false;
        foreach (var module in Owner.GetModules<IEntityHeldDownHandler>())
        {
            module.EntityHeldDown(cell);
            any = true;
        }
        return any;
    }

    private bool Drop()
    {
        if (DragDropManager.ItemBeingDragged is not { } dragged) return false;
        var any = false;
        foreach (var module in Owner.GetModules<IEntityDropHandler>())
        {
            if (!module.MayDrop(dragged)) continue;
            module.HandleDrop(dragged);
            any = true;
        }
        return any;
    }

    private bool DragOver()
    {
        var any = false;
        foreach (var module in Owner.GetModules<IEntityDragOverHandler>())
        {
            module.HandleDragOver(DragDropManager.ItemBeingDragged);
            any = true;
        }
        return any;
    }
}
