using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>Nothing is dragged any more, whether it was dropped somewhere or not.</summary>
public sealed class EndDragMessage(object sender) : MessageBase(sender);
