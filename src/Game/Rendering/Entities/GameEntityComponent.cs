using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Interaction;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Tells which entity a scene object shows, and hands over to it what is dragged there.</summary>
public class GameEntityComponent : Component, ISceneDropHandler
{
    public virtual GameEntity GameEntity { get; set; } = null!;

    private EntityInteractionModule? Interaction => GameEntity.GetModule<EntityInteractionModule>();

    public bool MayDrop(Gesture pointer) => Interaction?.MayDrop() == true;
    public bool OnDrop(Gesture pointer) => Interaction?.Interact(InteractionType.Drop) == true;
    public void OnDragOver(Gesture pointer) => Interaction?.Interact(InteractionType.DragOver);
    public void OnDragOut(Gesture pointer) { }
}
