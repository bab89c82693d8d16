namespace Halvorn.Fennic.Features.Shop;

/// <summary>Hears how a purchase has ended.</summary>
/// <param name="bought">False if it was refused, or the player has said no.</param>
public delegate void BuyHandledCallback(bool bought);
