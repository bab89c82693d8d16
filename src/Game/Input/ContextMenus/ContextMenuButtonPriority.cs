namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The usual places of buttons in a menu: the highest comes first.</summary>
public enum ContextMenuButtonPriority
{
    Highest = -5,
    VeryHigh = -4,
    High = -3,
    Normal = -1,
    Low = 3,
    VeryLow = 4,
    Lowest = 5,
}
