using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The open menu is to step out of sight or back into it, without closing.</summary>
/// <param name="contextMenu">Only if it is of this class; none for any.</param>
public sealed class SetContextMenuVisibilityMessage(object sender, bool visible, Type? contextMenu = null) : MessageBase(sender)
{
    public bool Visible => visible;
    public Type? ContextMenu => contextMenu;
}
