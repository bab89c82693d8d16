namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The player has clicked a button of a menu.</summary>
public delegate void ContextMenuButtonClicked(ContextMenuButton button);
