namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>A module that hears when the menu of its entity opens and closes.</summary>
public interface IContextMenuVisibilityHandler
{
    void OnContextMenuPreOpen();
    void OnContextMenuOpened();
    void OnContextMenuClosed();
}
