namespace Halvorn.Fennic.Rules.Stores;

/// <summary>What stores sell and visitors want.</summary>
public enum StoreType
{
    Drink = 0,
    Ice = 1,
    Snack = 2,
    Souvenir = 3,
}
