using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>What dragging the tool of a little game does.</summary>
/// <param name="icon">Where it is taken from.</param>
public class DragIconControl(Image icon) : DragDropControle
{
    public Image Icon => icon;

    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new DragIconInputMode(manager, draggedObject, this);
}
