namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>How the window is held.</summary>
public enum Orientation
{
    Unknown,
    Landscape,
    Portrait,
}
