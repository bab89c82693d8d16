/*
 * Turns an interaction type into calls on the owner's modules, and reports whether one of them
 * responded. A click stops at the first module that handles it, while holding, dropping and
 * dragging over reach each module that qualifies. A click or collision can go on to open or hide
 * the context menu, whose callbacks come back here and are passed to the owner's visibility
 * handlers. What is being dragged is read from DragDropManager at the time of the call.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Input.Interaction;

/// <summary>Brings what the player does to an entity to those of its modules that have an answer.</summary>
public sealed class EntityInteractionModule : IGameEntityModule
{
    public GameEntity Owner { get; set; } = null!;

    /// <returns>Whether something came of it.</returns>
    public bool Interact(InteractionType type) => type switch
    {
        InteractionType.Click => Click(isRealClick: true),
        InteractionType.Collide => Click(isRealClick: false),
        InteractionType.HeldDown => HoldDown(),
        InteractionType.Drop => Drop(),
        InteractionType.DragOver => DragOver(),
        _ => false,
    };

    /// <summary>Somebody would take what the player drags.</summary>
    public bool MayDrop() =>
        DragDropManager.ItemBeingDragged is { } dragged && Owner.GetModules<IEntityDropHandler>().Any(module => module.MayDrop(dragged));

    public void OnContextMenuClosed() => Tell(static module => module.OnContextMenuClosed());

    /// <summary>
    /// A collision takes the same path as a click, menu included, but publishes no
    /// GameEntityClickedMessage.
    /// </summary>
    private bool Click(bool isRealClick)
    {
        // Keeps the entity at hand for the message, since a module may clear Owner while it
        // handles the click.
        var (bus, clicked) = (ServiceLocator.GetService<IMessageBus>(), Owner);
        var ownPark = ServiceLocator.GetService<IInstanceManager>().IsOwn;
        // Any stops at the first module that returns true, so their order matters. The copy lets a
        // module change the entity's modules meanwhile.
        var handled = clicked.GetModules<IEntityClickedModule>().ToArray().Any(module => module.EntityClicked(ownPark));
        if (isRealClick) bus.Publish(new GameEntityClickedMessage(this, clicked));
        // The click may have been the end of it.
        if (Owner is null || !ownPark) return handled;
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ContextMenus)) return handled;

        if (Owner.GetModules<IContextMenuProvider>().FirstOrDefault(static module => !module.AvoidContextMenuWhenHandled) is not { } menu)
        {
            bus.Publish(new HideContextMenuMessage(this));
            return handled;
        }
        bus.Publish(new ShowContextMenuMessage(this, menu.ContextMenu, Owner, new ContextMenuBaseConfig
        {
            OnPreOpen = () => Tell(static module => module.OnContextMenuPreOpen()),
            OnOpened = () => Tell(static module => module.OnContextMenuOpened()),
            OnClosed = OnContextMenuClosed,
        }));
        // Showing a menu counts as a result, even if no module handled the click.
        return true;
    }

    private void Tell(Action<IContextMenuVisibilityHandler> news)
    {
        // The menu calls back later, when the entity may already have lost its owner.
        if (Owner is null) return;
        foreach (var module in Owner.GetModules<IContextMenuVisibilityHandler>()) news(module);
    }

    private bool HoldDown()
    {
        // Without a cell under the pointer no handler is asked, and the hold counts as unanswered.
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
            // Each module decides for itself: if two of three accept, both get the same object and
            // the result is true.
            if (!module.MayDrop(dragged)) continue;
            module.HandleDrop(dragged);
            any = true;
        }
        return any;
    }

    private bool DragOver()
    {
        var any = false;
        // One of them may take the entity apart.
        foreach (var module in Owner.GetModules<IEntityDragOverHandler>().ToArray())
        {
            // Unlike a drop, this goes ahead with nothing dragged, so handlers must cope with
            // null.
            module.HandleDragOver(DragDropManager.ItemBeingDragged);
            any = true;
        }
        return any;
    }
}
