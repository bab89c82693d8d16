namespace Halvorn.Fennic.Features.Items.Locks;

/// <summary>Why the player hasn't got a product, and so where he can get it.</summary>
public enum ProductLockReason
{
    None = 0,
    NotBought = 1,
    HigherLevel = 2,
    Event = 3,
    Booster = 4,
    SpecialOffer = 5,

    /// <summary>It comes with a package for real money.</summary>
    VIP = 6,
    Quest = 7,

    /// <summary>He has it, and only hasn't placed it.</summary>
    Warehouse = 8,
    Unavailable = 9,
    RandomBreeding = 10,
    EventBreeding = 11,
    ProductCollection = 12,

    /// <summary>He keeps the animal already.</summary>
    HigherAnimalLevel = 13,
    Contest = 14,
    PremiumAccount = 15,
}
