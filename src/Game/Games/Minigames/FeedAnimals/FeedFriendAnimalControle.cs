/*
 * Swaps the plain drag mode for FeedFriendAnimalInputMode, whose pointer reaches the layer of the
 * park's own animals instead of MinigameTarget.Layer.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Games.Minigames.FeedAnimals;

/// <summary>What dragging food to a friend's animals does.</summary>
public class FeedFriendAnimalControle(Image icon) : DragIconControl(icon)
{
    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new FeedFriendAnimalInputMode(manager, draggedObject, this);
}
