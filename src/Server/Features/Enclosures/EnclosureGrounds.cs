/*
 * Offers the rows of the table "grounds" as templates and lays a floor in exchange for one product
 * from the warehouse. The command checks that the enclosure is built, that the floor suits its
 * type and that the product is the right one, and only then takes the product and sets Ground.
 */
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Lays the floors of enclosures, each for one product from the warehouse.</summary>
internal sealed class EnclosureGrounds(Tables tables, EnclosureContents contents) : IFeature
{
    private readonly IReadOnlyList<Row> grounds = tables.Read<Row>("grounds");

    [Templates("park", "getGamePrototypes", Member = "enclosure_grounds")]
    public IEnumerable<object> GetTemplates() =>
        grounds.Select(ground => new { _id = ground.Id, GroundTexture = ground.Id, AllowedEnclosureType = ground.EnclosureType });

    [Command]
    public void ApplyEnclosureGround(Player player, string enclosureInstanceId, string enclosureGroundId, string userProductId)
    {
        var enclosure = player.Park.EnclosureWith(enclosureInstanceId);
        if (enclosure.CompletionTime is not null) throw new Refusal("The enclosure is still being built.");
        var ground = grounds.FirstOrDefault(row => row.Id == enclosureGroundId);
        // TypeOf gives null for an enclosure that the tables don't know, which matches no floor.
        if (ground is null || ground.EnclosureType != contents.TypeOf(enclosure))
            throw new Refusal($"\"{enclosureGroundId}\" is no floor for this enclosure.");

        var stock = player.Get<Stock>();
        // The floor "x" needs the product "product_enclosure_ground_x". If the stock has none, the
        // id is null and the command is refused too.
        if (stock.Plain($"product_enclosure_ground_{ground.Id}")?.Id != userProductId) throw new Refusal("That product is not this floor.");
        stock.Take(userProductId, used: false);
        enclosure.Ground = ground.Id;
    }

    private sealed record Row(string Id, string EnclosureType);
}
