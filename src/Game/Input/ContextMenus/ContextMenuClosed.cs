namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>A menu has closed.</summary>
public delegate void ContextMenuClosed();
