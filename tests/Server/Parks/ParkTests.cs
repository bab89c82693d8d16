/*
 * Tests what the client sees of a player's own park, first for a new player and then after placing
 * things from the warehouse. The long test sends an enclosure and an animal under ids of its own
 * choice, restarts the server and reads both back. Park, Stack and Id pick the needed parts out of
 * the answers, which are fetched anew after each change because a node already read does not
 * follow the server.
 */
using System.Text.Json.Nodes;

namespace Halvorn.Tests.Server.Parks;

public sealed class ParkTests : TestServer
{
    protected override bool Developer => true;

    [Fact]
    public async Task What_is_placed_comes_from_the_warehouse_stays_and_goes_back()
    {
        var client = await Play();
        var stack = Stack(await client.User(), "product_enclosure_steppe_small");
        // The client chooses these ids itself, so the animal can name its home without waiting for
        // the server's answer.
        const string home = "0123456789abcdef01234567", pip = "0123456789abcdef01234568";
        await client.Do("createEnclosure", new
        {
            prototype_id = "enclosure_steppe_small", cell_x = 28, cell_y = 24, rotation = 90.0, forced_id = home,
            user_product_id = Id(stack),
        });
        var animal = new
        {
            prototype_id = "animal_fennec", cell_x = 30, cell_y = 26, rotation = 0.0, forced_id = pip, enclosure_instance_id = home,
            gender = "male", user_product_id = Id(Stack(await client.User(), "product_animal_fennec")),
        };
        await client.Do("createAnimalInEnclosure", animal);
        // The very same command again must be refused; otherwise the animal would be there twice.
        var twice = await client.Execute(client.Command("createAnimalInEnclosure", animal));
        Assert.False((bool)twice[0]["success"]!);

        // What is read from here on must have been saved, not just held in memory.
        await Restart();
        await client.Login();
        var park = await Park(client);
        var enclosure = park["enclosures"]!.AsArray().Single(found => Id(found!) == home)!;
        Assert.Equal((28, 24, 90, 16), ((int)enclosure["cell_x"]!, (int)enclosure["cell_y"]!, (int)enclosure["rotation"]!,
            (int)enclosure["space"]!));
        // An exact second can be expected because the clock moves only when a test advances it.
        Assert.Equal(Time.GetUtcNow().AddMinutes(20).ToUnixTimeSeconds(), (long)enclosure["food_time"]!);
        Assert.Equal(home, (string)Assert.Single(park["animals"]!.AsArray())!["enclosure_instance_id"]!);
        var user = await client.User();
        // The two accepted placements bring 22 points together; the refused repetition adds
        // nothing.
        Assert.Equal(9 + 13, (int)user["current_xp"]!);
        Assert.Equal(1, (double)user["statistics"]!["enclosure_built"]!);

        // Maps the animal's id to a second, unused one.
        var back = new Dictionary<string, string> { [pip] = "0123456789abcdef01234569" };
        await client.Do("collectAnimalFromEnclosure", new { product_list = back });
        Assert.Equal(1, (int)Stack(await client.User(), "product_animal_fennec")["count"]!);
    }

    [Fact]
    public async Task A_new_player_finds_the_old_zoo()
    {
        var client = await Play();
        var park = await Park(client);
        Assert.Equal("main", (string)park["type"]!);
        // Compares the text, because as a number 0 would equal 0.0 and the missing decimal would
        // go unnoticed.
        Assert.Contains("pending_waste\":0.0", park.ToJsonString());
        Assert.Equal(800, (int)park["buildings"]!.AsArray().Single(found => (string)found!["building_id"]! == "building_ticket_office")!
            ["ticket_office_info"]!["max_money"]!);
        Assert.Equal(4, park["unlocked_extensions"]!.AsArray().Count);
        // Text that is not valid Base64 throws here, so this checks the encoding as well.
        Assert.NotEmpty(Convert.FromBase64String((string)park["terrain"]!["terrain_water"]!));
    }

    private static async Task<JsonNode> Park(TestClient client) =>
        (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!;

    /// <summary>
    /// Used-up stacks with a count of zero are passed over. Two filled stacks of one product would
    /// throw.
    /// </summary>
    private static JsonNode Stack(JsonNode user, string product) =>
        user["warehouse"]!.AsArray().Single(stack => (string)stack!["product_id"]! == product && (int)stack["count"]! > 0)!;

    private static string Id(JsonNode thing) => (string)thing["_id"]!["$oid"]!;
}
