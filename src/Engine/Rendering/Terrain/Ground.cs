using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>
/// The ground around a park's things, cell by cell, beginning at its object. Borders between kinds are rounded when they are drawn.
/// Beyond its edges the land goes on.
/// </summary>
public sealed class Ground : Component
{
    /// <summary>How high water stands in ponds and in the sea.</summary>
    public const float WaterLevel = -0.1f;

    private const int Layers = 3;

    private readonly byte[][] layers;
    private readonly List<GroundKind> kinds = [];

    /// <summary>Spares comparing kinds value by value.</summary>
    private readonly Dictionary<GroundKind, byte> numbers = new(ReferenceEqualityComparer.Instance);

    public Ground(int width, int depth, GroundKind land)
    {
        (Width, Depth) = (width, depth);
        layers = [.. Enumerable.Range(0, Layers).Select(_ => new byte[width * depth])];
        Patches = new PatchGrid(width, depth, Shares.Reach);
        Meadow = new Meadow(this);
        (Water, Paving) = (new Shares(IsWater, 0.5f), new Shares(IsPaved, 0.16f));
        Lay(GroundLayer.Land, land, 0, 0, width, depth);
    }

    /// <summary>In cells.</summary>
    public int Width { get; }
    public int Depth { get; }

    /// <summary>The corner where it begins.</summary>
    public Vector2 Origin => new(Transform.Position.X, Transform.Position.Z);

    /// <summary>Where it begins, and how many of its widths and depths fit into one cell.</summary>
    internal Vector4 Share => new(Origin, 1f / Width, 1f / Depth);

    internal IReadOnlyList<GroundKind> Kinds => kinds;

    /// <summary>Nothing of it is higher.</summary>
    internal float Top { get; private set; }

    internal Meadow Meadow { get; }
    internal Shares Water { get; }
    internal Shares Paving { get; }

    /// <summary>What has to be drawn anew.</summary>
    internal PatchGrid Patches { get; }

    /// <summary>Covers cells, or clears the layer there. Cells beyond the edges are ignored.</summary>
    public void Lay(GroundLayer layer, GroundKind? kind, int x, int z, int width = 1, int depth = 1)
    {
        var (number, cells) = (NumberOf(kind), layers[(int)layer]);
        var (right, back) = (Math.Min(x + width, Width), Math.Min(z + depth, Depth));
        for (var j = Math.Max(z, 0); j < back; j++)
        for (var i = Math.Max(x, 0); i < right; i++)
        {
            if (cells[i + j * Width] == number) continue;
            cells[i + j * Width] = number;
            Patches.Change(i, j);
        }
    }

    public GroundKind? KindAt(GroundLayer layer, int x, int z) =>
        x < 0 || z < 0 || x >= Width || z >= Depth || layers[(int)layer][x + z * Width] is not (> 0 and var number) ? null : kinds[number - 1];

    /// <summary>
    /// How high what one can stand on is at a place of the world: a raised floor, a path, also over water, or the land. The bed of a pond
    /// sinks below the grass, as ground.vert has it too.
    /// </summary>
    public float HeightAt(float x, float z)
    {
        var (cellX, cellZ) = CellAt(x, z);
        if (LiftOf(FloorAt(cellX, cellZ)) is > 0 and var floor) return floor;
        var land = LiftOf(SoilAt(cellX, cellZ));
        if (PavingAt(cellX, cellZ) is > 0 and var paving) return Math.Max(LiftOf(paving), land);
        var water = Water.At(x - Origin.X, z - Origin.Y);
        if (land > 0 && water < 0.5f) return land;
        var deep = Math.Clamp((water - 0.3f) / 0.6f, 0, 1);
        return -0.45f * deep * deep * (3 - 2 * deep);
    }

    /// <summary>How high the surface of the water is at a place of the world; none where one stands dry.</summary>
    public float? WaterAt(float x, float z)
    {
        var (cellX, cellZ) = CellAt(x, z);
        if (FloorAt(cellX, cellZ) is > 0 and var floor && kinds[floor - 1].Flood is { } flood) return LiftOf(floor) + flood.Depth;
        return HeightAt(x, z) < WaterLevel ? WaterLevel : null;
    }

    /// <summary>Where a ray meets the ground, a raised floor or the side of one; none if it looks away. Water doesn't stop it.</summary>
    public Vector3? Hit(Ray ray)
    {
        const float Step = 0.02f;
        for (var height = Top; height > 0; height -= Step)
            if (ray.Ground(height) is { } point && HeightAt(point.X, point.Z) >= height) return point;
        return ray.Ground();
    }

    /// <summary>
    /// The number of what a cell is made of, counted from 1: its land, or a floor that makes it wet or dry. Cells beyond the edges are like
    /// the nearest ones.
    /// </summary>
    internal int SoilAt(int x, int z)
    {
        var at = At(x, z);
        var (land, floor) = (layers[(int)GroundLayer.Land][at], layers[(int)GroundLayer.Floor][at]);
        return floor > 0 && LiftOf(floor) == 0 && (kinds[floor - 1].IsWater || kinds[land - 1].IsWater) ? floor : land;
    }

    /// <summary>The number of its dry floor, or 0.</summary>
    internal int FloorAt(int x, int z) =>
        layers[(int)GroundLayer.Floor][At(x, z)] is > 0 and var floor && !kinds[floor - 1].IsWater ? floor : 0;

    internal float LiftOf(int number) => number > 0 && kinds[number - 1] is { IsWater: false } kind ? kind.Lift : 0;

    /// <summary>The number of its paving, or 0.</summary>
    internal int PavingAt(int x, int z) => layers[(int)GroundLayer.Paving][At(x, z)];

    internal bool IsWater(int x, int z) => kinds[SoilAt(x, z) - 1].IsWater;
    internal bool IsPaved(int x, int z) => PavingAt(x, z) > 0;
    internal int DrySoilAt(int x, int z) => IsWater(x, z) ? 0 : SoilAt(x, z);

    /// <summary>What lies on a cell, or else beside it.</summary>
    internal static byte Nearest(Func<int, int, int> kindAt, int x, int z)
    {
        if (kindAt(x, z) is > 0 and var own) return (byte)own;
        foreach (var (i, j) in (ReadOnlySpan<(int, int)>)[(1, 0), (0, 1), (-1, 0), (0, -1), (1, 1), (-1, 1), (1, -1), (-1, -1)])
            if (kindAt(x + i, z + j) is > 0 and var beside) return (byte)beside;
        return 0;
    }

    internal byte NumberOf(GroundKind? kind)
    {
        if (kind is null) return 0;
        if (numbers.TryGetValue(kind, out var number)) return number;
        NumberOf(kind.Flood?.Water);
        if (!kinds.Contains(kind))
        {
            if (kinds.Count == byte.MaxValue) throw new InvalidOperationException("There are too many kinds of ground.");
            kinds.Add(kind);
            Top = Math.Max(Top, kind.Lift + (kind.Flood?.Depth ?? 0));
        }
        return numbers[kind] = (byte)(kinds.IndexOf(kind) + 1);
    }

    protected internal override void OnEnable() => World.System<RenderStage>().Ground = this;

    protected internal override void OnDisable()
    {
        var stage = World.System<RenderStage>();
        if (stage.Ground == this) stage.Ground = null;
    }

    private int At(int x, int z) => Math.Clamp(x, 0, Width - 1) + Math.Clamp(z, 0, Depth - 1) * Width;

    private (int X, int Z) CellAt(float x, float z) => ((int)MathF.Floor(x - Origin.X), (int)MathF.Floor(z - Origin.Y));
}
