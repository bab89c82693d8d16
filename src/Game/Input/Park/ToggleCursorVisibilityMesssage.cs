using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Park;

/// <summary>What the player drags over the park is to be seen at the pointer, or not.</summary>
public sealed class ToggleCursorVisibilityMesssage(object sender, bool visible) : MessageBase(sender)
{
    public bool visibility => visible;
}
