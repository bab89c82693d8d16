/*
 * Handles the decorations that stand inside enclosures, using only those rows of the table
 * "objects" that are marked as such. Creating and moving both end in Put, which checks the place,
 * the type and the room before it ties the decoration to its enclosure. The rehab commands are
 * second names for the same methods.
 */
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Enclosures.Decorations;

/// <summary>Decorates the inside of enclosures.</summary>
internal sealed class EnclosureDecoKind(Tables tables, EnclosureContents contents) : ObjectKind<EnclosureDeco, EnclosureObjectRow>(
    [.. tables.Read<EnclosureObjectRow>("objects").Where(row => row.IsDecoration)]), IFeature
{
    [Templates("park", "getGamePrototypes", Member = "enclosure_decos")]
    public IEnumerable<object> GetTemplates() => Templates.Select(deco =>
        new { _id = deco.Id, AllowedEnclosureType = deco.EnclosureType, deco.Popularity, deco.NeededSpace });

    [Command, Command("createEnclosureDecoRehab")]
    public void CreateEnclosureDeco(Player player, [AsParameters] Placement placement, string enclosureInstanceId)
    {
        // A decoration that isn't new is still put in its place, but not counted as built again.
        var (deco, template, isNew) = Create(player, placement);
        Put(player.Park, deco, enclosureInstanceId);
        if (!isNew) return;
        player.Get<PlayerStatistics>().Raise(Tallies.EnclosureDecoBuilt(template.EnclosureType));
    }

    [Command, Command("updateEnclosureDecoRehab")]
    public void UpdateEnclosureDeco(Player player, [AsParameters] Move move, string enclosureInstanceId) =>
        Put(player.Park, Update(player, move), enclosureInstanceId);

    [Command, Command("removeEnclosureDecoRehab")]
    public void RemoveEnclosureDeco(Player player, Dictionary<string, string> productList) => Remove(player, productList);

    private void Put(Park park, EnclosureDeco deco, string enclosureId)
    {
        var (enclosure, template) = (contents.CheckPlace(park, deco, enclosureId), this[deco.TemplateId]);
        if (!Housing.SuitsDecoration(template.EnclosureType == contents.TypeOf(enclosure), park.State.Type))
            throw new Refusal($"{template.Id} is for another type of enclosure.");

        // The decoration itself is left out, or moving it within its enclosure would count its
        // space twice.
        var others = park.Seen<EnclosureDeco>().Where(other => other.Id != deco.Id && other.EnclosureInstanceId == enclosure.Id);
        // With 6 of 10 spaces taken by others, one that needs 5 is refused.
        if (!new Room(others.Sum(contents.SpaceOf), enclosure.DecoSpace).Takes(template.NeededSpace))
            throw new Refusal("The enclosure has no room for it.");
        // Set only after all checks, so a refused decoration keeps its former enclosure.
        deco.EnclosureInstanceId = enclosure.Id;
    }
}
