namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>A module that has buttons for the menu of its entity. It is asked each time the menu opens.</summary>
public interface IContextMenuButtonProvider
{
    IEnumerable<ContextMenuButtonConfig> GetButtonConfig();
}
