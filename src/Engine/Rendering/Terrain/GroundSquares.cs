namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>The squares that a patch of ground is drawn with.</summary>
internal sealed class GroundSquares
{
    /// <summary>How far below the top the sheets of an edge lie.</summary>
    private static readonly float[] DeckSheets = [0, 0.03f, 0.07f], SlabSheets = [0, 0.04f, 0.08f, 0.13f, 0.25f];

    /// <summary>Level land of one kind; most of a park, and the cheapest to draw.</summary>
    public List<GroundSquare> Plain { get; } = [];

    /// <summary>Level land where kinds meet, and the level beds of open water.</summary>
    public List<GroundSquare> Border { get; } = [];

    /// <summary>Single cells that bend down into the water.</summary>
    public List<GroundSquare> Shore { get; } = [];

    /// <summary>Where the surface of water may be seen.</summary>
    public List<GroundSquare> Water { get; } = [];

    /// <summary>The inner cells of what lies above the ground, each of one kind.</summary>
    public List<GroundSquare> RaisedPlain { get; } = [];

    /// <summary>Its outer cells. Sheets below the top, cut alike, look like a wall that follows each curve.</summary>
    public List<GroundSquare> RaisedBorder { get; } = [];

    /// <summary>The tops and sides of water that stands on floors.</summary>
    public List<GroundSquare> Tanks { get; } = [];

    public void Fill(Ground ground, Patch patch)
    {
        foreach (var list in (ReadOnlySpan<List<GroundSquare>>)[Plain, Border, Shore, Water, RaisedPlain, RaisedBorder, Tanks])
            list.Clear();
        for (var z = patch.Z; z < patch.Z + patch.Depth; z++)
        for (var x = patch.X; x < patch.X + patch.Width; x++)
        {
            var (wet, dry, kind) = Around(ground, x, z);
            AddFloor(ground, x, z);
            if (AddDeck(ground, x, z, wet)) continue;
            if (wet && dry) Shore.Add(new GroundSquare(x, z));
            else if (wet || kind == 0) Join(Border, new GroundSquare(x, z));
            else Join(Plain, new GroundSquare(x, z, kind, ground.LiftOf(kind)));
            if (wet) Join(Water, new GroundSquare(x, z, height: Ground.WaterLevel));
            if (dry && (wet || kind == 0)) AddSlab(ground, x, z);
        }
    }

    /// <summary>Whether there is water and whether there is land on a cell or beside it, and the kind that is seen if it is only one.</summary>
    private static (bool Wet, bool Dry, int Kind) Around(Ground ground, int x, int z)
    {
        var (wet, dry, kind) = (false, false, SeenAt(x, z));
        for (var j = z - 1; j <= z + 1; j++)
        for (var i = x - 1; i <= x + 1; i++)
        {
            if (ground.IsWater(i, j)) wet = true;
            else dry = true;
            if (SeenAt(i, j) != kind) kind = 0;
        }
        return (wet, dry, kind);

        int SeenAt(int i, int j) => Level(ground.PavingAt(i, j)) ?? Level(ground.FloorAt(i, j)) ?? ground.SoilAt(i, j);
        int? Level(int number) => number > 0 && ground.LiftOf(number) == 0 ? number : null;
    }

    private static bool AllAround(Func<int, int, int> kindAt, int x, int z)
    {
        var kind = kindAt(x, z);
        for (var i = 0; i < 9; i++)
            if (kindAt(x + i % 3 - 1, z + i / 3 - 1) != kind) return false;
        return true;
    }

    /// <summary>What a raised floor stands on is its owner's to show.</summary>
    private void AddFloor(Ground ground, int x, int z)
    {
        if (ground.FloorAt(x, z) is not (> 0 and var floor)) return;
        var lift = ground.LiftOf(floor);
        if (lift > 0 && AllAround(ground.FloorAt, x, z)) Join(RaisedPlain, new GroundSquare(x, z, floor, lift));
        else if (lift > 0) AddSheets(x, z, floor, lift, RaisedPart.Floor, DeckSheets);

        if (ground.Kinds[floor - 1].Flood is not { } flood) return;
        var (water, top) = (ground.NumberOf(flood.Water), lift + flood.Depth);
        Tanks.Add(new GroundSquare(x, z, water, top));
        if (ground.FloorAt(x, z - 1) != floor) Tanks.Add(GroundSquare.Wall(x, z, 1, 0, water, top, flood.Depth));
        if (ground.FloorAt(x + 1, z) != floor) Tanks.Add(GroundSquare.Wall(x + 1, z, 0, 1, water, top, flood.Depth));
        if (ground.FloorAt(x, z + 1) != floor) Tanks.Add(GroundSquare.Wall(x + 1, z + 1, -1, 0, water, top, flood.Depth));
        if (ground.FloorAt(x - 1, z) != floor) Tanks.Add(GroundSquare.Wall(x, z + 1, 0, -1, water, top, flood.Depth));
    }

    /// <summary>A path keeps its height where the ground sinks away below it.</summary>
    /// <returns>Whether it hides all that is below.</returns>
    private bool AddDeck(Ground ground, int x, int z, bool wet)
    {
        if (Ground.Nearest(ground.PavingAt, x, z) is not (> 0 and var paving)) return false;
        var lift = ground.LiftOf(paving);
        if (!wet && lift == 0) return false;
        var inner = AllAround(ground.PavingAt, x, z);
        if (inner) Join(RaisedPlain, new GroundSquare(x, z, paving, lift));
        else AddSheets(x, z, paving, lift, RaisedPart.Deck, DeckSheets);
        return inner;
    }

    private void AddSlab(Ground ground, int x, int z)
    {
        if (ground.Top == 0) return;
        var land = Ground.Nearest(ground.DrySoilAt, x, z);
        if (ground.LiftOf(land) is > 0 and var lift) AddSheets(x, z, land, lift, RaisedPart.Slab, SlabSheets);
    }

    private void AddSheets(int x, int z, int kind, float top, RaisedPart part, float[] sheets)
    {
        foreach (var below in sheets) RaisedBorder.Add(new GroundSquare(x, z, kind, top - below, part, below));
    }

    /// <summary>Makes a row longer, and a row that is as long as the one before it one square with that.</summary>
    private static void Join(List<GroundSquare> squares, GroundSquare cell)
    {
        if (squares.Count > 0 && squares[^1] is var row && row.Kind == cell.Kind && row.Area is { W: 1 } area
            && area.Y == cell.Area.Y && area.X + area.Z == cell.Area.X)
            squares[^1] = row with { Area = area with { Z = area.Z + 1 } };
        else squares.Add(cell);

        if (squares.Count < 2) return;
        var (before, last) = (squares[^2], squares[^1]);
        if (before.Kind != last.Kind || before.Area.X != last.Area.X || before.Area.Z != last.Area.Z
            || before.Area.Y + before.Area.W != last.Area.Y) return;
        squares.RemoveAt(squares.Count - 1);
        squares[^1] = before with { Area = before.Area with { W = before.Area.W + 1 } };
    }
}
