/*
 * Offers the rows of the table "objects" that are no decorations as templates, and creates, moves
 * and stores the objects made from them. On top of the inherited steps it links each object to its
 * enclosure, fills new ones and empties those that change enclosure. Remember and Begin carry the
 * upgrades into the warehouse and back.
 */
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Startup;
using Halvorn.Fennic.Server.Features.Upgrades;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Puts troughs, toys, baths and shelters into enclosures.</summary>
internal sealed class EnclosureObjectKind(Tables tables, GameConstants constants) : ObjectKind<EnclosureObject, EnclosureObjectRow>(
    [.. tables.Read<EnclosureObjectRow>("objects").Where(row => !row.IsDecoration)]), IFeature
{
    /// <summary>How they are used up and made ready again.</summary>
    public Charging Charging { get; } = new(name => constants[name]);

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

    [Command, Command("createEnclosureObjectRehab")]
    public void CreateEnclosureObject(Player player, [AsParameters] Placement placement, string enclosureInstanceId)
    {
        var (thing, template, isNew) = Create(player, placement);
        thing.EnclosureInstanceId = player.Park.EnclosureWith(enclosureInstanceId).Id;
        if (!isNew) return;
        // New objects start filled, except those for feeding, which stay as they were created.
        // Objects that aren't new have left the method above and are not refilled.
        if (template.Type != "feeding") Charging.Refill(thing, feeds: false, template.EnclosureType == "rehab");
        player.Get<Statistics>().Raise(Tallies.EnclosureObjectBuilt(template.Type, player.Park.State.TemplateId));
    }

    [Command, Command("updateEnclosureObjectRehab")]
    public void UpdateEnclosureObject(Player player, [AsParameters] Move move, string enclosureInstanceId)
    {
        var thing = Update(player, move);
        // A move within the same enclosure ends here and keeps the charges.
        if (thing.EnclosureInstanceId == enclosureInstanceId) return;
        thing.EnclosureInstanceId = player.Park.EnclosureWith(enclosureInstanceId).Id;
        // All but a "lair" lose their charges on the way to another enclosure: 3 charges with a
        // factor of 2 become 0 with a factor of 1.
        if (this[thing.TemplateId].Type != "lair") (thing.Charges, thing.XpFactor) = (0, 1);
    }

    [Command, Command("removeEnclosureObjectRehab")]
    public void RemoveEnclosureObject(Player player, Dictionary<string, string> productList) => Remove(player, productList);

    protected override void Begin(Player player, EnclosureObject thing, EnclosureObjectRow template, ProductInfo? info, bool isNew)
    {
        // Without such info the object keeps stage 0 and its empty list. Otherwise each upgrade is
        // copied, so that setting a time below doesn't change the stored one.
        if (info is not EnclosureObjectUserProductInfo before) return;
        (thing.UpgradeStage, thing.Upgrades) = (before.UpgradeStage, before.Upgrades.ConvertAll(upgrade => upgrade with { }));
        // The unfinished upgrade starts over with its full time, as Remember has cleared the old
        // one. Its place in the list picks the table row, so both must be in the same order: the
        // upgrade at index 1 takes the minutes of row 1.
        if (thing.Upgrades.Find(upgrade => !upgrade.Finished) is { } unfinished)
            unfinished.CompletionTime = player.Now + TimeSpan.FromMinutes(template.Upgrades[thing.Upgrades.IndexOf(unfinished)].Minutes);
    }

    protected override ProductInfo? Remember(Player player, EnclosureObject thing)
    {
        // Without any upgrade there is nothing to remember.
        if (thing is { Upgrades.Count: 0, UpgradeStage: 0 }) return null;
        // A time set before storing would keep running in the warehouse, so it is cleared and
        // Begin sets a new one.
        foreach (var upgrade in thing.Upgrades.Where(upgrade => !upgrade.Finished)) upgrade.CompletionTime = null;
        return new EnclosureObjectUserProductInfo(thing.UpgradeStage, thing.Upgrades);
    }
}
