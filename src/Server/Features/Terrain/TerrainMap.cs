using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Terrain;

namespace Halvorn.Fennic.Server.Features.Terrain;

/// <summary>Which terrain each cell of a park is painted with.</summary>
/// <param name="usual">What the park consists of wherever nothing is painted.</param>
internal sealed class TerrainMap(string usual)
{
    private readonly Dictionary<(int X, int Y), string> painted = [];

    public IEnumerable<(int X, int Y)> Painted => painted.Keys;

    /// <summary>It has been given a cell twice, or something that can't be read.</summary>
    public bool Flawed { get; private set; }

    public string this[(int X, int Y) cell]
    {
        get => painted.GetValueOrDefault(cell, usual);
        set => painted[cell] = value;
    }

    /// <summary>The form in which cells are stored and sent.</summary>
    public static string Pack(IEnumerable<(int X, int Y)> cells) => Convert.ToBase64String(TerrainBlob.Write(
    [
        .. CellSet.FromCells(cells.Select(cell => Cell.GetCell(cell.X + TerrainBlob.Margin, cell.Y + TerrainBlob.Margin)))
            .GetLargestRectangles(TerrainBlob.MaxSide).Select(static part => (part.X, part.Y, part.Width, part.Height)),
    ]));

    /// <returns>In cells of the park; none if it is damaged.</returns>
    public static IEnumerable<Rectangle2D>? Unpack(string packed)
    {
        var bytes = new byte[packed.Length];
        if (!Convert.TryFromBase64String(packed, bytes, out var length)) return null;

        return TerrainBlob.Read(bytes.AsSpan(0, length))
            ?.Select(static part => new Rectangle2D(part.X - TerrainBlob.Margin, part.Y - TerrainBlob.Margin, part.Width, part.Height));
    }

    /// <summary>Stops at the first flaw: a few bytes can cover the whole map again and again.</summary>
    public TerrainMap Paint(IEnumerable<KeyValuePair<string, string>> terrains)
    {
        foreach (var (terrain, packed) in terrains.Where(terrain => terrain.Key != usual))
            Flawed |= Unpack(packed)?.All(area => Fill(area, terrain)) != true;
        return this;
    }

    public List<(int X, int Y)> CellsOf(string terrain) => [.. painted.Where(cell => cell.Value == terrain).Select(cell => cell.Key)];

    private bool Fill(Rectangle2D area, string terrain)
    {
        for (var x = area.X; x < area.X2; x++)
        for (var y = area.Y; y < area.Y2; y++)
            if (!painted.TryAdd((x, y), terrain)) return false;
        return true;
    }
}
