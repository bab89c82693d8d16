namespace Halvorn.Fennic.Features.Items;

/// <summary>What a product is good for.</summary>
public enum ProductCategory
{
    /// <summary>A part; enough of them become something else.</summary>
    Convertible = 0,
    Consumable = 1,

    /// <summary>It is placed in a park.</summary>
    Construction = 2,
    Avatar = 3,
    Booster_Key = 4,

    /// <summary>A click on it in the warehouse does something.</summary>
    Special = 5,

    /// <summary>The warehouse doesn't show it.</summary>
    Hidden = 6,
    EnclosureGround = 7,
}
