namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>A module that gets ready before anybody is asked for buttons.</summary>
public interface IContextMenuButtonHandler
{
    void OnContextMenuButtonsPrepare();
}
