namespace Halvorn.Fennic.Rules.Items;

/// <summary>How hard a product is to come by.</summary>
public enum ProductRarity
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
