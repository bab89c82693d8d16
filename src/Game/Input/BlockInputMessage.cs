using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input;

/// <summary>Something else takes over what the player does, such as a map over the whole screen, or gives it back to the park.</summary>
public sealed class BlockInputMessage(object sender, bool blocked) : MessageBase(sender)
{
    public bool Blocked => blocked;
}
