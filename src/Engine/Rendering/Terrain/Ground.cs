using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>
/// The ground around a park's things, cell by cell, beginning at its object. Borders between kinds are rounded when they are drawn.
/// Beyond its edges the land goes on.
/// </summary>
public sealed class Ground : Component
{
    /// <summary>How high water stands, as water.vert has it too.</summary>
    public const float WaterLevel = -0.1f;

    private const int Layers = 3;

    private readonly byte[][] layers;
    private readonly List<GroundKind> kinds = [];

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

    /// <summary>How high the ground is at a place of the world. The bed of a pond sinks below the grass, as ground.vert has it too.</summary>
    public float HeightAt(float x, float z)
    {
        var deep = Math.Clamp((Water.At(x - Origin.X, z - Origin.Y) - 0.3f) / 0.6f, 0, 1);
        return -0.45f * deep * deep * (3 - 2 * deep);
    }

    /// <summary>The number of the topmost soil, counted from 1; cells beyond the edges are like the nearest ones.</summary>
    internal int SoilAt(int x, int z)
    {
        var at = At(x, z);
        return layers[(int)GroundLayer.Floor][at] is > 0 and var floor ? floor : layers[(int)GroundLayer.Land][at];
    }

    /// <summary>The number of its paving, or 0.</summary>
    internal int PavingAt(int x, int z) => layers[(int)GroundLayer.Paving][At(x, z)];

    internal bool IsWater(int x, int z) => kinds[SoilAt(x, z) - 1].IsWater;
    internal bool IsPaved(int x, int z) => PavingAt(x, z) > 0;

    protected internal override void OnEnable() => World.System<RenderStage>().Ground = this;

    protected internal override void OnDisable()
    {
        var stage = World.System<RenderStage>();
        if (stage.Ground == this) stage.Ground = null;
    }

    private int At(int x, int z) => Math.Clamp(x, 0, Width - 1) + Math.Clamp(z, 0, Depth - 1) * Width;

    private byte NumberOf(GroundKind? kind)
    {
        if (kind is null) return 0;
        var number = kinds.IndexOf(kind) + 1;
        if (number > 0) return (byte)number;
        if (kinds.Count == byte.MaxValue) throw new InvalidOperationException("There are too many kinds of ground.");
        kinds.Add(kind);
        return (byte)kinds.Count;
    }
}
