using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>The player has picked something up to drag it.</summary>
public sealed class BeginDragMessage(object sender) : MessageBase(sender);
