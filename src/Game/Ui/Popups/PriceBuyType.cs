namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Whether the player pays a price or gets it.</summary>
public enum PriceBuyType
{
    Buy = 0,
    Sell = 1,
}
