/*
 * Offers the decoration rows of the table "objects" as templates and handles the commands that
 * create, move and store decorations. The inherited Create, Update and Remove do the shared work,
 * and this class adds the link to the enclosure and the tally. EnclosureObjectKind takes the rows
 * that the filter here leaves out, so each row belongs to one of the two.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Progress;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Decorates the inside of enclosures.</summary>
internal sealed class EnclosureDecoKind(Tables tables) : ObjectKind<EnclosureDeco, EnclosureObjectRow>(
    [.. tables.Read<EnclosureObjectRow>("objects").Where(row => row.IsDecoration)]), IFeature
{
    [Templates("park", "getGamePrototypes", Member = "enclosure_decos")]
    public IEnumerable<object> GetTemplates() => Templates.Select(deco =>
        new { _id = deco.Id, AllowedEnclosureType = deco.EnclosureType, deco.Popularity, deco.NeededSpace });

    [Command, Command("createEnclosureDecoRehab")]
    public void CreateEnclosureDeco(Player player, [AsParameters] Placement placement, string enclosureInstanceId)
    {
        var (deco, template, isNew) = Create(player, placement);
        // The id comes from the enclosure that the lookup finds in the player's own park, not
        // straight from the argument.
        deco.EnclosureInstanceId = player.Park.EnclosureWith(enclosureInstanceId).Id;
        // One that is not new is placed and linked all the same, but doesn't count as built again.
        if (!isNew) return;
        player.Get<Statistics>().Raise(Tallies.EnclosureDecoBuilt(template.EnclosureType));
    }

    [Command, Command("updateEnclosureDecoRehab")]
    public void UpdateEnclosureDeco(Player player, [AsParameters] Move move, string enclosureInstanceId) =>
        Update(player, move).EnclosureInstanceId = player.Park.EnclosureWith(enclosureInstanceId).Id;

    [Command, Command("removeEnclosureDecoRehab")]
    public void RemoveEnclosureDeco(Player player, Dictionary<string, string> productList) => Remove(player, productList);
}
