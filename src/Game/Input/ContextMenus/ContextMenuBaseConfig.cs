/*
 * Carries optional callbacks that ContextMenuManager invokes around a menu's opening and closing.
 */
namespace Halvorn.Fennic.Input.ContextMenus;

/// <inheritdoc/>
public class ContextMenuBaseConfig : IContextMenuConfig
{
    public Action? OnPreOpen { get; set; }
    public Action? OnOpened { get; set; }
    public ContextMenuClosed? OnClosed { get; set; }
}
