namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>Why a species is not at hand in the park on screen, and so where it is to be had.</summary>
public enum AnimalLockReason
{
    /// <summary>It lives here.</summary>
    None = 0,
    NotBought = 1,
    HigherLevel = 2,
    Event = 3,
    SpecialOffer = 4,
    Booster = 5,

    /// <summary>It comes with a package for real money.</summary>
    VIP = 6,
    Quest = 7,
    Warehouse = 8,
    Unavailable = 9,

    /// <summary>It lives in another of the player's parks.</summary>
    OtherPark = 10,
    WarehouseOtherPark = 11,
    NotBoughtOtherPark = 12,
    BoosterOtherPark = 13,
}
