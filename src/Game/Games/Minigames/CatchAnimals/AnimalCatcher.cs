using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Games.Minigames.CatchAnimals;

/// <summary>The net with which the player catches runaways.</summary>
public class AnimalCatcher() : MinigameTool("icon_catch_animal", wobbleThreshold: 1)
{
    public override DragDropControle DragControle() => new DragIconControl(Icon);
}
