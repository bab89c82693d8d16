using System.Text.Json.Nodes;
using Halvorn.Fennic.Server;

namespace Halvorn.Tests.Server.Calls;

public sealed class PlayerClockTests : TestServer
{
    private const int Day = 86400;

    [Fact]
    public async Task A_clock_that_was_ahead_holds_up_neither_the_till_nor_timers_nor_days()
    {
        var ahead = new Engine.Timing.DrivenTime(Time.GetUtcNow().AddDays(30));
        var elsewhen = Directory.CreateTempSubdirectory("fennic").FullName;
        await using (var server = LocalServer.Start(new ServerOptions { DataFolder = elsewhen, Time = ahead }))
        {
            var early = new TestClient(() => server.Endpoint, ahead);
            await early.Login();
            var stock = (await early.User())["warehouse"]!.AsArray()
                .ToDictionary(stack => (string)stack!["product_id"]!, stack => (string)stack!["_id"]!["$oid"]!);
            var home = ObjectId.New();
            await early.Do("createEnclosure", new
            {
                prototype_id = "enclosure_steppe_small", cell_x = 28, cell_y = 24, rotation = 0, forced_id = home,
                user_product_id = stock["product_enclosure_steppe_small"],
            });
            await early.Do("createAnimalInEnclosure", new
            {
                prototype_id = "animal_fennec", cell_x = 30, cell_y = 26, rotation = 0, forced_id = ObjectId.New(), gender = "male",
                enclosure_instance_id = home, user_product_id = stock["product_animal_fennec"],
            });
            await early.Do("updateParkSimulation");
        }
        await Restart(() => File.Move(Path.Combine(elsewhen, "server.db"), Path.Combine(Folder, "server.db"), overwrite: true));
        Directory.Delete(elsewhen, recursive: true);

        var client = await Play();
        var steppe = (await Park(client))["enclosures"]!.AsArray()[^1]!;
        Assert.Equal(Time.GetUtcNow().AddMinutes(20).ToUnixTimeSeconds(), (long)steppe["food_time"]!);
        Assert.Null((await client.Do("updateParkSimulation"))!["day_changed"]);

        Time.Advance(5 * Day);
        Assert.True((bool)(await client.Do("updateParkSimulation"))!["day_changed"]!);
        var office = (await Park(client))["buildings"]!.AsArray()
            .Select(building => building!["ticket_office_info"]).Single(till => till is not null)!;
        Assert.Equal((double)office["max_money"]!, (double)office["money"]!);
    }

    private static async Task<JsonNode> Park(TestClient client) => (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!;
}
