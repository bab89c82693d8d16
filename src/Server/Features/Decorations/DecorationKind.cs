/*
 * Adds to the general handling of park objects what is special about decorations: the watering of
 * plants and the currency that event decorations drop. Begin sets both timers from the template,
 * and Place makes plants thirsty at once. Places are checked by the Landmark rule, for one
 * decoration in CheckPlace and for several at once in MoveTogether.
 */
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Decorations;

/// <summary>Places decorations, moves and stores them.</summary>
internal sealed class DecorationKind(Tables tables, Sites sites, Payments payments, PlayerModifiers modifiers)
    : ObjectKind<Decoration, DecorationRow>(tables.Read<DecorationRow>("decorations")), IFeature
{
    /// <summary>
    /// EventInfo is null for a decoration without an event. Its price comes from ChargePrice and so
    /// is the same for every event decoration.
    /// </summary>
    [Templates("park", "getGamePrototypes", Member = "Decorations")]
    public IEnumerable<object> GetTemplates() => Templates.Select(decoration => new
    {
        _id = decoration.Id,
        decoration.Type,
        decoration.Subtype,
        WaterDuration = (int)decoration.WaterDuration.TotalSeconds,
        decoration.WaterXp,
        decoration.Popularity,
        EventInfo = decoration.Event == "" ? null
            : new { EventId = decoration.Event, decoration.DropAmount, decoration.DropDuration, ChargePrice.Currency, Price = ChargePrice.Amount },
    });

    /// <summary>What it costs to let an empty decoration of an event give its currency again.</summary>
    public BalancePrice ChargePrice => payments.GetBuyOption("charge_event_deco_price");

    [Command]
    public void CreateDecoration(Player player, [AsParameters] Placement placement)
    {
        var (_, template, isNew) = Create(player, placement);
        // One that isn't new must not count as built again in the statistics.
        if (!isNew) return;
        player.Get<PlayerStatistics>().Raise(
            Tallies.DecorationBuilt(template.Subtype, player.Park.State.TemplateId, template.Popularity, template.Event));
    }

    [Command] public void UpdateDecoration(Player player, [AsParameters] Move move) => Update(player, move);
    [Command] public void RemoveDecoration(Player player, Dictionary<string, string> productList) => Remove(player, productList);

    /// <summary>One may take the place that another one leaves.</summary>
    public void MoveTogether(Player player, IReadOnlyList<Move> moves)
    {
        // ToDictionary throws on a repeated key, so of decorations that share an id only the first
        // is kept.
        var standing = player.Park.Decorations.DistinctBy(decoration => decoration.Id).ToDictionary(decoration => decoration.Id);
        // Each move takes its decoration out of the dictionary, so an unknown id and a second move
        // of the same one both end in Missing.
        var moved = moves.Select(move => standing.Remove(move.InstanceId, out var one) ? Put(one, move) : throw Missing(move.InstanceId));
        // Spreading the lazy query puts all of them in their new places before the check runs.
        // That lets two decorations swap cells, which would fail if they were checked one after
        // the other.
        sites.Check(player.Park, [.. moved], PlacementRule.Landmark, arrives: false);
    }

    /// <summary>Nobody has watered what grows in a park before its keeper comes.</summary>
    public override Decoration Place(Player player, Park park, string template, int cellX, int cellY, int rotation)
    {
        var placed = base.Place(player, park, template, cellX, cellY, rotation);
        // A decoration that needs no water has no WaterTime and must stay without one.
        if (placed.WaterTime is not null) placed.WaterTime = player.Now;
        return placed;
    }

    protected override void CheckPlace(Park park, Decoration decoration, bool arrives) =>
        sites.Check(park, [decoration], PlacementRule.Landmark, arrives);

    /// <summary>
    /// A plant with 1.5 WaterHours gets thirsty 90 minutes from now.
    /// </summary>
    protected override void Begin(Player player, Decoration decoration, DecorationRow template, ProductInfo? info, bool isNew)
    {
        if (template.IsPlant) decoration.WaterTime = player.Now + template.WaterDuration;
        // Only stored info that says Empty counts; missing info or info of another type means that
        // the currency hasn't been given yet.
        var empty = info is DecorationUserProductInfo { Empty: true };
        // Without a wait from FirstWait the drop time stays as it was.
        if (EventDrops.FirstWait(template.Event, template.DropDuration, isNew, empty, modifiers.For(player)) is { } wait)
            decoration.EventCurrencyDropTime = player.Now.AddSeconds(wait);
    }
}
