/*
 * Handles the commands that create, move and remove enclosure objects, whose rows come from the
 * table "objects" without the decorations. Create, Update and Remove of the base class do the
 * general part; Put then checks the enclosure and is what ties an object to it. Remember and Begin
 * are a pair: the first packs an object's upgrades into a product info, the second unpacks them
 * into an object. A shelter can't leave its enclosure, by move or removal, while a pair is
 * breeding there.
 */
using Halvorn.Fennic.Rules.Enclosures.Objects;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Breeding;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Needs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Upgrades;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Enclosures.Objects;

/// <summary>Puts troughs, toys, baths and shelters into enclosures.</summary>
internal sealed class EnclosureObjectKind(Tables tables, GameConstants constants, EnclosureContents contents, Homes homes)
    : ObjectKind<EnclosureObject, EnclosureObjectRow>(
        [.. tables.Read<EnclosureObjectRow>("objects").Where(row => !row.IsDecoration)]), IFeature
{
    [Templates("park", "getGamePrototypes", Member = "enclosure_objects")]
    public IEnumerable<object> GetTemplates() => Templates.Select(thing => new
    {
        _id = thing.Id,
        AllowedEnclosureType = thing.EnclosureType,
        thing.Type,
        thing.ChargePrice,
        thing.BonusXpFactor,
        thing.NeededSpace,
        Upgrades = thing.Upgrades.Count > 0 ? UpgradeTemplates.Of(thing.Id, thing.Upgrades, bonus: null) : null,
    });

    /// <summary>
    /// An object whose template isn't known counts as no lair, since Find then gives null and the
    /// pattern fails.
    /// </summary>
    public bool IsLair(EnclosureObject thing) => Find(thing.TemplateId) is EnclosureObjectRow { Type: "lair" };

    [Command, Command("createEnclosureObjectRehab")]
    public void CreateEnclosureObject(Player player, [AsParameters] Placement placement, string enclosureInstanceId)
    {
        var (thing, template, isNew) = Create(player, placement);
        Put(player, thing, enclosureInstanceId);
        // An object that isn't new gets neither the free filling nor a count in the statistics, so
        // storing and placing it again earns nothing.
        if (!isNew) return;
        if (template.Need is "care" or "play") new Charging(name => constants[name]).Refill(new Furnishing(thing, template).CareObject);
        player.Get<PlayerStatistics>().Raise(Tallies.EnclosureObjectBuilt(template.Type, player.Park.State.TemplateId));
    }

    [Command, Command("updateEnclosureObjectRehab")]
    public void UpdateEnclosureObject(Player player, [AsParameters] Move move, string enclosureInstanceId)
    {
        var thing = Update(player, move);
        // Only a change of enclosure empties the object and puts its factor back to 1; a move
        // within the same enclosure keeps both.
        if (thing.EnclosureInstanceId != enclosureInstanceId)
        {
            // Has to come before Put, which overwrites the enclosure id that this check reads.
            CheckNotNeeded(player.Park, thing);
            (thing.Charges, thing.XpFactor) = (0, 1);
        }
        Put(player, thing, enclosureInstanceId);
    }

    [Command, Command("removeEnclosureObjectRehab")]
    public void RemoveEnclosureObject(Player player, Dictionary<string, string> productList)
    {
        // All ids are checked before Remove is called, so one needed shelter refuses the whole
        // list.
        foreach (var id in productList.Keys) CheckNotNeeded(player.Park, Require(player, id));
        Remove(player, productList);
    }

    protected override void Begin(Player player, EnclosureObject thing, EnclosureObjectRow template, ProductInfo? info, bool isNew)
    {
        if (info is not EnclosureObjectUserProductInfo before) return;
        (thing.UpgradeStage, thing.Upgrades) = (before.UpgradeStage, before.Upgrades.ConvertAll(upgrade => upgrade with { }));
        // The unfinished upgrade starts over with its full time: at index 1 it takes the minutes
        // of template.Upgrades[1], counted from now. The list of the object must therefore keep
        // the order of the template's. The upgrades were copied above, so the remembered ones
        // don't get this time.
        if (thing.Upgrades.Find(upgrade => !upgrade.Finished) is { } unfinished)
            unfinished.CompletionTime = player.Now + TimeSpan.FromMinutes(template.Upgrades[thing.Upgrades.IndexOf(unfinished)].Minutes);
    }

    protected override ProductInfo? Remember(Player player, EnclosureObject thing)
    {
        if (thing is { Upgrades.Count: 0, UpgradeStage: 0 }) return null;
        // A stored object's upgrade doesn't run on; Begin sets a new time.
        foreach (var upgrade in thing.Upgrades.Where(upgrade => !upgrade.Finished)) upgrade.CompletionTime = null;
        return new EnclosureObjectUserProductInfo(thing.UpgradeStage, thing.Upgrades);
    }

    /// <summary>Refuses unless the enclosure takes it.</summary>
    private void Put(Player player, EnclosureObject thing, string enclosureId)
    {
        var enclosure = contents.CheckPlace(player.Park, thing, enclosureId);
        // The object itself is left out, or a move within its enclosure would count its space
        // twice. Others without a known template are skipped too, as AsFurniture looks the
        // template up.
        var others = player.Park.Seen<EnclosureObject>()
            .Where(other => other.Id != thing.Id && other.EnclosureInstanceId == enclosure.Id && Find(other.TemplateId) is not null);
        var misfit = AsFurniture(thing).MisfitIn(homes.Of(player, enclosure.Id), [.. others.Select(AsFurniture)], enclosure.ObjectSpace);
        if (misfit != ObjectMisfit.None) throw new Refusal($"It can't stand there: {misfit}.");
        thing.EnclosureInstanceId = enclosure.Id;
    }

    /// <summary>Refuses to take a shelter away from a pair that is breeding.</summary>
    private void CheckNotNeeded(Park park, EnclosureObject thing)
    {
        if (IsLair(thing) && park.HasPairIn(thing.EnclosureInstanceId)) throw new Refusal("A pair is breeding there.");
    }

    private Furniture AsFurniture(EnclosureObject thing)
    {
        var template = this[thing.TemplateId];
        return new(template.Id, template.Type, template.EnclosureType, template.NeededSpace);
    }
}
