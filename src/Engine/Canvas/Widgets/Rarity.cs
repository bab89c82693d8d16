namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>The colours and names in which frames and cards show how rare a thing is.</summary>
public enum Rarity
{
    Common,
    Rare,
    Epic,
    Legendary,
}
