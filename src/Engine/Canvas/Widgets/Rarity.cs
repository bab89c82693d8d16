namespace Halvorn.Engine.Canvas.Widgets;

public enum Rarity
{
    Common,
    Rare,
    Epic,
    Legendary,
}
