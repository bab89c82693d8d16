namespace Halvorn.Fennic.Economy.Prices;

/// <summary>What a price is paid with.</summary>
public enum PriceType
{
    Composite = 0,
    Balance = 1,
    Product = 2,
}
