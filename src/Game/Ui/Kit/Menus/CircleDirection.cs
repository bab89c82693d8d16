namespace Halvorn.Fennic.Ui.Kit.Menus;

public enum CircleDirection
{
    Counterclockwise = 0,
    Clockwise = 1,
}
