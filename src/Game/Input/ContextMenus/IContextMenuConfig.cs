namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>What is handed to a menu by whoever opens it. None of its calls is made unless the menu really opens.</summary>
public interface IContextMenuConfig
{
    Action? OnPreOpen { get; set; }
    Action? OnOpened { get; set; }
    ContextMenuClosed? OnClosed { get; set; }
}
