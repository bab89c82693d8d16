namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>Gives a menu to an entity none of whose other modules names one.</summary>
public sealed class ContextMenuModule(Type contextMenu) : IContextMenuProvider
{
    public bool AvoidContextMenuWhenHandled => false;
    public Type ContextMenu => contextMenu;
}
