using Halvorn.Core.Cells;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>An enclosure that has stood in a park before.</summary>
public sealed class EnclosureUserProductInfo : IUserProductInfo
{
    public bool Completed { get; set; }

    /// <summary>The shape that the player has given it, packed; none if he hasn't.</summary>
    public byte[]? Cells { get; set; }

    public int Extensions { get; set; }
    public int Space { get; set; }
    public string? Ground { get; set; }

    public bool Matches(IUserProductInfo other) => other is EnclosureUserProductInfo info
        && Completed == info.Completed && Extensions == info.Extensions && Space == info.Space && Ground == info.Ground
        && Shape.SetEquals(info.Shape);

    private HashSet<Cell> Shape => Cells is not null && CellSet.Unpack(Cells) is { } cells ? [.. cells] : [];
}
