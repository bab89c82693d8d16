using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>The bunch from which the player takes balloons.</summary>
public class BalloonProvider() : MinigameTool("balloon", wobbleThreshold: 5)
{
    public override DragDropControle DragControle() => new BalloonControle(Icon);
    public override DragCursorType DragCursorType => DragCursorType.Balloon;
}
