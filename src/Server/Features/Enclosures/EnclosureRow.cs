/*
 * Describes one kind of enclosure with its size, room, prices and building time, and derives a few
 * values from these columns.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>A kind of enclosure in the table "enclosures".</summary>
internal sealed record EnclosureRow(
    string Id, string Type, int Width, int Height, int Space, int DecoSpace, int DecoSpaceIncrease, int ObjectSpace, Price ExtensionPrice,
    int ExtensionSellPrice, int ConstructionMinutes, IReadOnlyList<ParkType> SharedInPark, string BuffedPark, int PlacementXp)
    : IObjectTemplate
{
    public (int, int) Size => (Width, Height);
    /// <summary>
    /// Decides how much room one extension block brings.
    /// </summary>
    public bool IsAquarium => Type is "aqua_fresh" or "aqua_salt";
    /// <summary>
    /// A table value of 5 gives 300; 0 means that it stands at once.
    /// </summary>
    public int ConstructionSeconds => ConstructionMinutes * 60;
}
