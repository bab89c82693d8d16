using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>The player has let go of something over a place that doesn't take it.</summary>
public sealed class NoDropTargetFoundMessage(object sender, object draggedObject, string errorMessage) : MessageBase(sender)
{
    public object DraggedObject => draggedObject;
    public string ErrorMessage => errorMessage;
}
