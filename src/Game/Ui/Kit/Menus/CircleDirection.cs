namespace Halvorn.Fennic.Ui.Kit.Menus;

/// <summary>Which way round the buttons of a ring follow each other.</summary>
public enum CircleDirection
{
    Counterclockwise = 0,
    Clockwise = 1,
}
