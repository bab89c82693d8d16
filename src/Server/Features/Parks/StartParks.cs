using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Terrain;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Lays out a park for a player who enters it for the first time, from the plans in content/server/parks.</summary>
internal sealed class StartParks(ParkTemplates templates, IServiceProvider services, ServerOptions options) : IFeature
{
    private readonly Lazy<IReadOnlyList<IObjectKind>> kinds = new(() =>
    [
        .. FeatureIndex.Features.Where(type => type.IsAssignableTo(typeof(IObjectKind)))
            .Select(services.GetRequiredService).Cast<IObjectKind>(),
    ]);

    /// <param name="plan">Another plan than the park's own.</param>
    public Park Create(Player player, string template, ParkPlan? plan = null)
    {
        var row = templates[template];
        var land = templates.ExtensionsOf(template).ToLookup(extension => extension.InitiallyUnlocked, extension => extension.Id);
        var state = player.Get<ParkState>(template);
        (state.Id, state.Type, state.TemplateId, state.LastSimUpdate) = (ObjectId.New(), row.Type, template, player.Now);
        (state.UnlockedExtensions, state.AvailableExtensions) = ([.. land[true]], [.. land[false]]);
        var own = player.Get<OwnParks>();
        own.Entered[template] = state.Id;
        own.Current = template;

        var park = new Park(player, state);
        var painted = new List<(string Terrain, int X, int Y)>();
        foreach (var (thing, x, y, rotation) in Read(plan ?? PlanOf(template), row))
            if (KindOf(thing) is { } kind) kind.Place(player, park, thing, x, y, rotation);
            else painted.Add((thing, x, y));
        if (painted.Count > 0)
            state.Terrain = painted.GroupBy(cell => cell.Terrain)
                .ToDictionary(terrain => terrain.Key, terrain => TerrainMap.Pack(terrain.Select(cell => (cell.X, cell.Y))));
        return park;
    }

    /// <summary>
    /// Gives a park the buildings that its plan has gained since the player first came there. Only those that can't be put away: others he
    /// may have in his warehouse.
    /// </summary>
    public Park Complete(Player player, Park park)
    {
        var template = park.State.TemplateId;
        foreach (var (thing, x, y, rotation) in Read(PlanOf(template), templates[template]))
            if (KindOf(thing) is BuildingKind buildings && !buildings.IsStorable(thing)
                && park.Seen<Building>().All(building => building.TemplateId != thing))
                buildings.Place(player, park, thing, x, y, rotation);
        return park;
    }

    private ParkPlan PlanOf(string template) => new(Path.Combine(options.ContentFolder, "parks", $"{template}.txt"));

    private IEnumerable<(string Thing, int X, int Y, int Rotation)> Read(ParkPlan plan, ParkRow park)
    {
        var tile = park.Type.NavRectSize();
        return plan.Read(thing => thing.StartsWith("ground_") ? (tile, tile) : KindOf(thing)?.Find(thing)!.Size);
    }

    private IObjectKind? KindOf(string thing) => kinds.Value.FirstOrDefault(kind => kind.Find(thing) is not null);
}
