namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The looks of a button of a menu. The first is the plain one.</summary>
public enum ContextMenuButtonColor
{
    Orange = 0,
    Blue = 1,
    Pink = 2,
}
