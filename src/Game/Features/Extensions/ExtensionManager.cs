using Halvorn.Core.Cells;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Extensions;

/// <inheritdoc/>
public sealed class ExtensionManager : IExtensionManager
{
    /// <summary>The first rows lie before the entrance: visitors come from there.</summary>
    private const int FirstRow = 10;

    /// <summary>What the sea hides at the edge of its park.</summary>
    private const int Surf = 5;

    private readonly bool[,] map = new bool[ParkGrid.Size, ParkGrid.Size];
    private Rectangle2D bounds = new(0, 0, 0, 0);

    public Rectangle2D GetAccessibleBounds() => bounds;

    public bool IsPositionUnlocked(int x, int y) =>
        x >= 0 && y >= 0 && map[Math.Min(x, ParkGrid.Size - 1), Math.Min(y, ParkGrid.Size - 1)];

    public void SetPark(IPark park, IParkTemplate template)
    {
        var land = template.ExtensionTemplates;
        var left = land.Min(static piece => piece.CellX) + (template.Type == ParkType.Ocean ? Surf : 0);
        bounds = new(left, FirstRow, land.Max(static piece => piece.CellX + piece.Width) - left,
            land.Max(static piece => piece.CellY + piece.Height) - FirstRow);

        Array.Clear(map);
        foreach (var piece in land.Where(piece => park.UnlockedExtensions?.Contains(piece.extension_id.ToString()) == true))
            for (var x = piece.CellX; x < piece.CellX + piece.Width; x++)
            for (var y = piece.CellY; y < piece.CellY + piece.Height; y++)
                map[x, y] = true;
    }
}
