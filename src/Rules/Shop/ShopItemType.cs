namespace Halvorn.Fennic.Rules.Shop;

/// <summary>Which shop sells something.</summary>
public enum ShopItemType
{
    Event = 0,
    Product = 1,
    Guild = 2,
}
