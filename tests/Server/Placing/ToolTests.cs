/*
 * Tests the tools that change a park for fuel or move its parts: painting terrain, moving several
 * decorations, shifting path tiles and sending several commands at once. Each test reads the
 * starting park, builds a command from it and reads the park again. Where fuel is paid, both the
 * park and the balance of 60 must change together or not at all.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Terrain;

namespace Halvorn.Tests.Server.Placing;

public sealed class ToolTests : TestServer
{
    /// <summary>
    /// Sand costs 2 for a block of 2 by 2 cells and water 4. The 16 by 16 square has 64 blocks, so
    /// its price of 128 is right but exceeds the 60 that a new player has.
    /// </summary>
    [Theory]
    [InlineData("terrain_sand", 30, 32, 2, 2, 2, true)]
    [InlineData("terrain_sand", 30, 32, 4, 2, 2, false)] // two blocks for the price of one
    [InlineData("terrain_sand", 30, 32, 1, 2, 2, false)] // half a block
    [InlineData("terrain_sand", 20, 32, 2, 2, 2, false)] // land that is for sale
    [InlineData("terrain_sand", 52, 40, 2, 2, 2, false)] // a pond as well
    [InlineData("terrain_sand", 24, 20, 16, 16, 128, false)] // more than there is fuel
    [InlineData("terrain_ocean_sand", 30, 32, 2, 2, 4, false)]
    [InlineData("terrain_water", 30, 42, 2, 2, 4, false)] // under an enclosure
    [InlineData("terrain_water", 30, 32, 2, 2, 4, true)]
    [InlineData("terrain_lava", 30, 32, 2, 2, 2, false)]
    public async Task Land_is_painted_only_where_and_as_it_may_be(
        string terrain, int x, int y, int width, int height, int fuel, bool accepted)
    {
        var client = await Play();
        var before = await Park(client);
        // The client sends a whole layer and not just the new patch, so what is already painted
        // has to be read and sent along.
        var parts = TerrainBlob.Read(Convert.FromBase64String((string?)before["terrain"]![terrain] ?? ""))!;
        // Coordinates in the blob are shifted by the margin against those of the park's cells.
        parts.Add((x + TerrainBlob.Margin, y + TerrainBlob.Margin, width, height));

        var sent = new Dictionary<string, byte[]> { [terrain] = TerrainBlob.Write(parts) };
        await client.Execute(client.Command("changeTerrain", new { terrain = sent, price_payed = Fuel(fuel) }));

        // Judged by the park itself and not by the answer: the terrain must differ just when the
        // painting is accepted.
        Assert.Equal(accepted, !JsonNode.DeepEquals(before["terrain"], (await Park(client))["terrain"]));
        Assert.Equal(accepted ? 60 - fuel : 60, await FuelOf(client));
    }

    /// <summary>
    /// Each moved decoration costs 1, so 1 fuel for two is refused. In the last two cases one move
    /// alone would be possible, and still neither may happen.
    /// </summary>
    [Theory]
    [InlineData(30, 31, 2, true)]
    [InlineData(30, 31, 1, false)]
    [InlineData(30, 30, 2, false)] // on each other
    [InlineData(30, 36, 2, false)] // the second on a path
    public async Task The_bulldozer_moves_all_or_nothing(int first, int second, int fuel, bool accepted)
    {
        var client = await Play();
        var before = (await Park(client))["decoration"]!;
        // Pairs the first two daisies with the two columns; both go to row 32.
        var moves = before.AsArray().Where(thing => (string)thing!["decoration_id"]! == "deco_flower_daisy").Zip([first, second])
            .Select(move => new { instance_id = IdOf(move.First!), cell_x = move.Second, cell_y = 32, rotation = 0 });

        await client.Execute(client.Command("moveMultiple", new { deco_list = moves, price_payed = Fuel(fuel) }));

        Assert.Equal(accepted, !JsonNode.DeepEquals(before, (await Park(client))["decoration"]));
        // Two moves leave 58 of the 60, and a refusal costs nothing.
        Assert.Equal(accepted ? 58 : 60, await FuelOf(client));
    }

    /// <summary>
    /// Tiles lie on a grid of 4, so column 32 fits and 30 does not. In the last case the target is
    /// the same as in the accepted one, and only the tile's old place forbids the move.
    /// </summary>
    [Theory]
    [InlineData(36, 32, 32, 32, true)]
    [InlineData(36, 32, 30, 32, false)] // beside the grid
    [InlineData(36, 32, 32, 36, false)] // on a tile that nobody has taken up
    [InlineData(36, 32, 32, 16, false)] // beside the way to the entrance
    [InlineData(36, 16, 32, 32, false)] // from there
    public async Task A_tile_is_moved_only_to_where_it_may_lie(int fromX, int fromY, int x, int y, bool accepted)
    {
        var client = await Play();
        // Finds the tile by its cell, since its id differs from player to player.
        var tile = (await Park(client))["grounds"]!.AsArray()
            .Single(tile => ((int)tile!["cell_x"]!, (int)tile["cell_y"]!) == (fromX, fromY))!;

        var answer = await client.Execute(
            client.Command("updateGround", new { instance_id = IdOf(tile), cell_x = x, cell_y = y, rotation = 0 }));

        Assert.Equal(accepted, (bool)answer[0]["success"]!);
    }

    /// <summary>
    /// The three commands go out together. The sign must end at 30: at 36 the refused move would
    /// have stayed, and at its old cell the failure of a later command would have undone the first.
    /// </summary>
    [Fact]
    public async Task A_refused_move_takes_back_only_itself()
    {
        var client = await Play();
        // The id must be known before Move is called, as Move captures it.
        var sign = IdOf(await Sign());

        await client.Execute(Move(30, 30), Move(36, 30), client.Command("removeDecoration", new { product_list = new { nothing = "" } }));

        Assert.Equal(30, (int)(await Sign())["cell_x"]!);

        JsonObject Move(int x, int y) =>
            client.Command("updateDecoration", new { instance_id = sign, cell_x = x, cell_y = y, rotation = 0 });

        async Task<JsonNode> Sign() =>
            (await Park(client))["decoration"]!.AsArray().Single(thing => (string)thing!["decoration_id"]! == "deco_sign_post")!;
    }

    /// <summary>
    /// The price as the client states it; the tests vary it to offer too little.
    /// </summary>
    private static object Fuel(int amount) => new { type = "balance", price = amount, currency = "fuel" };

    private static string IdOf(JsonNode thing) => (string)thing["_id"]!["$oid"]!;

    private static async Task<int> FuelOf(TestClient client) => (int)(await client.User())["balance"]!["fuel"]!;

    /// <summary>
    /// The first park in the list, fetched from the server on each call.
    /// </summary>
    private static async Task<JsonNode> Park(TestClient client) => (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!;
}
