/*
 * Tests through the client's commands what may be placed and where. One test stocks the warehouse
 * and sends an animal that may or may not match the stack; the other moves a thing of the starting
 * park and compares its cell before and after. Both expect a refused command to answer with
 * success false instead of failing as a call.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Tests.Server.Placing;

public sealed class PlacingTests : TestServer
{
    /// <summary>Together, the name of a species and that of a colour may read like another species.</summary>
    [Theory]
    [InlineData("animal_panda_red", null, true), InlineData("animal_panda", "red", false)]
    public async Task An_animal_comes_out_of_the_warehouse_as_what_it_is(string species, string? colour, bool accepted)
    {
        var client = await Play();
        var (stack, home) = ("", "");
        // Places the home and fills the warehouse directly, so that only the command under test
        // can be refused. The ids are carried out through the captured variables.
        await Change(client, player =>
        {
            home = Feature<EnclosureKind>().Place(player, player.Park, "enclosure_mountain_small", 28, 24, 0).Id;
            return stack = player.Get<Stock>().Add("product_animal_panda_red", 1, player.Now).Id;
        });
        // The stack holds a red panda. Species "animal_panda" with colour "red" would join to the
        // same text, "animal_panda_red", yet it is another animal and must not be taken from this
        // stack.
        var answer = await client.Execute(client.Command("createAnimalInEnclosure", new
        {
            prototype_id = species, variant_id = colour, cell_x = 30, cell_y = 26, rotation = 0, forced_id = new string('a', 24),
            enclosure_instance_id = home, user_product_id = stack,
        }));
        // Written as a comparison so that a failure shows the server's whole answer.
        Assert.True(accepted == (bool)answer[0]["success"]!, answer[0].ToJsonString());
    }

    /// <summary>
    /// Rotations count in quarter turns, also negative ones: -270 is the same as 90 and passes, 45
    /// does not. The unmarked cell (30, 30) is free, so the first two cases differ by rotation
    /// alone.
    /// </summary>
    [Theory]
    [InlineData("building_store_drink_small", 30, 30, -270, true)]
    [InlineData("building_store_drink_small", 30, 30, 45, false)]
    [InlineData("building_store_drink_small", 33, 30, 0, false)] // a path
    [InlineData("building_store_drink_small", 30, 19, 0, false)] // before the entrance
    [InlineData("building_store_drink_small", 23, 30, 0, false)] // land that is for sale
    [InlineData("building_store_drink_small", 40, 41, 0, false)] // beside itself, but on the market place
    [InlineData("building_ticket_office", 28, 30, 0, false)]
    [InlineData("deco_sign_post", 30, 30, 0, true)]
    [InlineData("deco_sign_post", 41, 21, 0, false)] // the ticket office
    [InlineData("deco_sign_post", 30, 42, 0, false)] // an enclosure
    [InlineData("deco_sign_post", 52, 41, 0, false)] // a pond
    [InlineData("deco_sign_post", 511, 511, 0, false)]
    public async Task A_thing_is_moved_only_to_where_it_may_stand(string template, int x, int y, int rotation, bool accepted)
    {
        var client = await Play();
        // The park's list of decorations has a singular name, that of buildings a plural one, so
        // the names cannot be derived from each other.
        var (kind, list) = template.StartsWith("deco") ? ("Decoration", "decoration") : ("Building", "buildings");
        // Read before the move, for the thing's id and for the cell where a refused move must
        // leave it.
        var before = await Find();

        var move = new { instance_id = (string)before["_id"]!["$oid"]!, cell_x = x, cell_y = y, rotation };
        var answer = await client.Execute(client.Command($"update{kind}", move));

        Assert.Equal(accepted, (bool)answer[0]["success"]!);
        Assert.Equal(accepted ? (x, y) : CellOf(before), CellOf(await Find()));

        // Asks the server again on each call, so the second result shows the state after the
        // command. The template must occur just once in the starting park.
        async Task<JsonNode> Find() => (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]![list]!
            .AsArray().Single(thing => (string)thing![$"{kind.ToLowerInvariant()}_id"]! == template)!;

        static (int, int) CellOf(JsonNode thing) => ((int)thing["cell_x"]!, (int)thing["cell_y"]!);
    }
}
