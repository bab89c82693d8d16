namespace Halvorn.Fennic.Rules.Placing;

/// <summary>What there is on a cell, besides the thing that is being placed.</summary>
[Flags]
public enum Occupants
{
    None = 0,
    Path = 1,

    /// <summary>A tile of the very sort that is being laid. It is a <see cref="Path"/> as well.</summary>
    SamePath = 2,

    /// <summary>A building, a decoration, an enclosure or debris.</summary>
    Thing = 4,

    /// <summary>What stands in an enclosure, and goes wherever that goes.</summary>
    Furnishing = 8,

    /// <summary>Visitors and staff.</summary>
    People = 16,

    Litter = 32,
}
