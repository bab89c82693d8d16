using System.Numerics;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation;
using Halvorn.Fennic.Motion.Navigation.Tracking;

namespace Halvorn.Fennic.Motion.Stages;

/// <content>What stands in the way, and the grid that leads around it.</content>
public sealed partial class Stage
{
    /// <summary>As high as a giraffe or a fish in its tank: they are still seen when their ground has left the picture.</summary>
    private const float Height = 4.5f;

    /// <summary>Seconds for which ways are found around where the bodies were. Nothing on a stage costs as much as looking again.</summary>
    private const float DynamicCostsLast = 1;

    /// <summary>Ways lead along the cells beside a thing. If they kept a cell away, a furnished enclosure would have none.</summary>
    private static readonly BarricadeDesc Outline = new(BarricadeDescriptions.Barricade) { NavigationInfluenceRadius = 0.35f };

    /// <summary>The lines of all barricades and those of the fences among them, as the grid was last built.</summary>
    private readonly List<LineSegment2D> lines = [], fences = [];

    private Rectangle2D navRegion;
    private Rectangle2D? dynamicCostRegion;
    private float dynamicCostsAge = DynamicCostsLast;
    private bool navGridDirty;

    public NavGrid NavGrid { get; private set; } = null!;

    /// <summary>Points whose surroundings can be walked on. Without any, all can.</summary>
    public IReadOnlyList<Vector2D> NavSeeds
    {
        get;
        set
        {
            (field, navGridDirty) = ([.. value], true);
            ValidateNavGrid();
        }
    } = [];

    public void UpdateNavRegion(Rectangle2D newRegion)
    {
        (navRegion, navGridDirty) = (newRegion, true);
        Bounds = new(new Vector3(newRegion.Left, -0.5f, newRegion.Top), new(newRegion.Right, Height, newRegion.Bottom));
    }

    public Barricade CreateFence(LineSegment2D line) => Add(new Barricade(BarricadeDescriptions.Fence, line));

    public Barricade CreateBarricade(LineSegment2D line) => Add(new Barricade(BarricadeDescriptions.Barricade, line));

    public IBarricadeProvider CreateBarricadesAround(Rectangle2D area) => Add(new RectBarricadeProvider(area, Outline));

    public void RemoveBarricade(IBarricadeProvider barricade)
    {
        Scene.Remove(barricade);
        navGridDirty = true;
    }

    public void RemoveBarricades(IEnumerable<IBarricadeProvider> providers)
    {
        foreach (var provider in providers) RemoveBarricade(provider);
    }

    /// <summary>The nearest node that can be walked on; its seeds say in which part of the stage it lies.</summary>
    public NavNode? NodeNear(Vector2D point) => NavGrid.SampleNearest(point, Tracker.DEFAULT_SEED_MASK);

    private T Add<T>(T provider) where T : IBarricadeProvider
    {
        Scene.Add(provider);
        navGridDirty = true;
        return provider;
    }

    /// <returns>True if there was nothing to do.</returns>
    private bool ValidateNavGrid()
    {
        if (!navGridDirty) return true;
        if (NavGrid is null || NavGrid.Region != navRegion) (NavGrid, dynamicCostRegion) = (new NavGrid(navRegion, 1), null);
        else NavGrid.Clear();

        var barricades = Scene.Barricades.SelectMany(static provider => provider.Barricades).ToList();
        lines.Clear();
        lines.AddRange(barricades.Select(static barricade => barricade.Line));
        fences.Clear();
        fences.AddRange(from barricade in barricades where barricade.Description == BarricadeDescriptions.Fence select barricade.Line);
        GridOps.CutTransitionsFromBarricades(NavGrid, settings.BarricadeChartNarrowness, barricades);
        GridOps.AddLocalCutTransitionsCostPenalty(NavGrid, settings.PeripheralAreaPenalty);
        FlagSeedRegions();
        navGridDirty = false;
        return false;
    }

    /// <summary>Each part of the stage that is cut off from the others gets a bit of its own.</summary>
    private void FlagSeedRegions()
    {
        NavGrid.Wipe((short)(NavSeeds.Count == 0 ? -1 : 0));
        var flag = 1;
        foreach (var seed in NavSeeds)
        {
            NavGrid.Reset();
            NavGrid.Seed(seed);
            NavGrid.Flood(LinkRequirement.Reverse);
            if (!GridOps.FlagFloodedNodesReachedBy(NavGrid, flag)) flag <<= 1;
            NavGrid.Reset();
        }
    }

    /// <summary>Makes ways past a body dearer, as long as anybody looks for a way.</summary>
    private void RefreshDynamicCosts(float dt)
    {
        dynamicCostsAge += dt;
        if (dynamicCostsAge < DynamicCostsLast || trackers.Count == 0) return;
        dynamicCostsAge = 0;
        if (dynamicCostRegion is { } old) GridOps.ResetDynamicCosts(NavGrid, old);
        else GridOps.ResetDynamicCosts(NavGrid);

        for (var i = 0; i < Scene.Bodies.Count; i++)
            NavGrid.Seed(Scene.Bodies[i], static (node, body) => Math.Max(body.Position.Distance(node.Center) - body.InnerRadius, 0));
        NavGrid.Flood(settings.DynCostRange, 0);
        dynamicCostRegion = NavGrid.FloodedRegion;
        if (dynamicCostRegion is { } flooded)
            GridOps.ConvertFloodRegionToDynCost(NavGrid, flooded, settings.DynCostRange, settings.DynCostBaseWeight);
        NavGrid.Reset();
        foreach (var (_, tracker) in trackers) tracker.Invalidate();
    }

    private bool IsBarricadeBetween(Vector2D from, Vector2D to)
    {
        foreach (var line in lines)
            if (line.IsIntersecting(new(from, to))) return true;
        return false;
    }
}
