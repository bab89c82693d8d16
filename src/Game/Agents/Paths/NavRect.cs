using System.Numerics;
using System.Runtime.InteropServices;
using Halvorn.Core.Cells;
using Halvorn.Fennic.Agents.Spots;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>A piece of the path network: a tile, or a cell of a building that people can walk on.</summary>
public sealed class NavRect(int x, int y, int width, int height, bool strollingArea)
{
    private readonly List<NavRect> neighbours = [];
    private readonly byte[] heat = new byte[Enum.GetValues<HeatInfluence>().Length];

    public Rectangle2D Area { get; } = new(x, y, width, height);

    /// <summary>People come here without a reason. Buildings are only entered on an errand.</summary>
    public bool StrollingArea => strollingArea;

    public bool ConnectedWithEntrance { get; set; }

    /// <summary>Column and row of its first cell: what routes are measured between. It is no place of the world.</summary>
    public Vector3 Position => new(Area.X, Area.Y, 0);

    public Vector3 Center => new(Area.X + Area.Width * 0.5f, 0, Area.Y + Area.Height * 0.5f);

    /// <summary>It is a part of a network: it was added, and hasn't been removed since.</summary>
    public bool Registered { get; internal set; }

    internal PathManager? Manager { get; private set; }

    /// <summary>Among equals, the one that was added first counts.</summary>
    internal long Order { get; set; }

    /// <summary>The spots on it, as they were when the network's had the revision <see cref="SpotsRevision"/>.</summary>
    internal List<IActionSpot> Spots { get; } = [];

    internal int SpotsRevision { get; set; } = -1;

    public byte GetHeat(HeatInfluence influence) => heat[(int)influence];

    public void IncreaseHeat(HeatInfluence influence) => heat[(int)influence] = unchecked((byte)(heat[(int)influence] + 1));

    public void SetManager(PathManager manager)
    {
        if (Manager is not null) throw new InvalidOperationException("pathManager alreadey set");
        Manager = manager;
        manager.Link(this);
    }

    public void MoveTo(int posX, int posY)
    {
        var network = Registered ? Manager : null;
        network?.Unlink(this);
        (Area.X, Area.Y, SpotsRevision) = (posX, posY, -1);
        network?.Link(this);
    }

    /// <summary>Those that share an edge with it. They are good until the network changes.</summary>
    public ReadOnlySpan<NavRect> GetNeighbours() => CollectionsMarshal.AsSpan(neighbours);

    public bool HasNeighbour(NavDirection direction)
    {
        foreach (var neighbour in neighbours)
            if (SideOf(neighbour) == direction) return true;
        return false;
    }

    /// <inheritdoc cref="PathManager.GetActionSpotsInNavRect"/>
    public ReadOnlySpan<IActionSpot> GetActionSpots() => Manager is null ? [] : Manager.GetActionSpotsInNavRect(this);

    /// <summary>The corner of one of its cells.</summary>
    public Vector3 GetClosestPointToPosition(Vector3 position) => new(
        Math.Clamp(MathF.Ceiling(position.X - 0.5f), Area.X, Area.X2 - 1), 0,
        Math.Clamp(MathF.Ceiling(position.Z - 0.5f), Area.Y, Area.Y2 - 1));

    public Cell GetClosestCellToPosition(Vector3 position)
    {
        var point = GetClosestPointToPosition(position);
        return Cell.GetCell((int)point.X, (int)point.Z);
    }

    /// <summary>Where to walk when leaving it for a neighbour: a little way in, anywhere but at the kerb.</summary>
    public Vector3 GetMoveTargetForRect(NavRect target, Random? random = null)
    {
        var to = target.Area;
        var margin = Math.Max(to.Width * 0.25f, 0.5f);
        var along = margin + (random ?? Dice.Shared).NextSingle() * (to.Width - 2 * margin);
        return SideOf(target) switch
        {
            NavDirection.Left => new(to.X2 - margin, 0, to.Y + along),
            NavDirection.Right => new(to.X + margin, 0, to.Y + along),
            NavDirection.Top => new(to.X + along, 0, to.Y2 - margin),
            _ => new(to.X + along, 0, to.Y + margin),
        };
    }

    public void RegisterNeighbour(NavRect neighbour)
    {
        if (!neighbours.Contains(neighbour)) neighbours.Add(neighbour);
    }

    public void DeregisterNeighbour(NavRect neighbour) => neighbours.Remove(neighbour);

    public override string ToString() => Area.ToString();

    internal void ClearNeighbours()
    {
        foreach (var neighbour in neighbours) neighbour.DeregisterNeighbour(this);
        neighbours.Clear();
    }

    private NavDirection SideOf(NavRect other) =>
        other.Area.X2 == Area.X ? NavDirection.Left
        : other.Area.X == Area.X2 ? NavDirection.Right
        : other.Area.Y2 == Area.Y ? NavDirection.Top
        : NavDirection.Bottom;
}
