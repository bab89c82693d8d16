using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The menu around a thing is to close.</summary>
/// <param name="sender">Who wants it.</param>
/// <param name="contextMenu">Only if it is of this class; none for any.</param>
public sealed class HideContextMenuMessage(object sender, Type? contextMenu = null) : MessageBase(sender)
{
    public Type? ContextMenu => contextMenu;
}
