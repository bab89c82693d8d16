/*
 * Passes clicks, drops and drag-overs on a scene object to the interaction module of its entity,
 * which EntityRenderComponent sets when it creates the component.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Tells which entity a scene object shows, and hands over to it clicks and what is dragged there.</summary>
public class GameEntityComponent : Component, IClickableSceneObject, ISceneDropHandler
{
    public virtual GameEntity GameEntity { get; set; } = null!;

    /// <summary>
    /// Looked up anew at each call, so it follows a changed entity. Without such a module, clicks
    /// do nothing.
    /// </summary>
    private EntityInteractionModule? Interaction => GameEntity.GetModule<EntityInteractionModule>();

    public virtual void OnClicked() => Interaction?.Interact(InteractionType.Click);
    public virtual void OnPointerEnter() { }
    public virtual void OnPointerExit() { }
    /// <summary>
    /// Null counts as no: an entity without the module refuses the drop.
    /// </summary>
    public virtual bool MayDrop(Gesture pointer) => Interaction?.MayDrop() == true;
    public virtual bool OnDrop(Gesture pointer) => Interaction?.Interact(InteractionType.Drop) == true;
    public virtual void OnDragOver(Gesture pointer) => Interaction?.Interact(InteractionType.DragOver);
    public virtual void OnDragOut(Gesture pointer) { }
}
