using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>An object that belongs into an enclosure.</summary>
/// <param name="Product">What it is in the shop.</param>
/// <param name="MayPlace">It can be placed right from the window.</param>
/// <param name="Placed">One is there already.</param>
/// <param name="UserLevel">That of the player.</param>
/// <param name="NeededUpgrade">The stage that the tooltip of a shelter shows.</param>
public sealed record EnclosureObjectCollectionData(IProductTemplate Product, bool MayPlace, bool Placed, int UserLevel, int NeededUpgrade);
