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
            var fennec = (await early.User())["warehouse"]!.AsArray()
                .Single(stack => (string)stack!["product_id"]! == "product_animal_fennec")!;
            await early.Do("createAnimalInEnclosure", new
            {
                prototype_id = "animal_fennec", cell_x = 30, cell_y = 42, rotation = 0, forced_id = ObjectId.New(), gender = "male",
                enclosure_instance_id = (string)(await Park(early))["enclosures"]![0]!["_id"]!["$oid"]!,
                user_product_id = (string)fennec["_id"]!["$oid"]!,
            });
            await early.Do("updateParkSimulation");
        }
        await Restart(() => File.Move(Path.Combine(elsewhen, "server.db"), Path.Combine(Folder, "server.db"), overwrite: true));
        Directory.Delete(elsewhen, recursive: true);

        var client = await Play();
        Assert.Equal(Time.GetUtcNow().AddMinutes(20).ToUnixTimeSeconds(), (long)(await Park(client))["enclosures"]![0]!["food_time"]!);
        Assert.Null((await client.Do("updateParkSimulation"))!["day_changed"]);

        Time.Advance(5 * Day);
        Assert.True((bool)(await client.Do("updateParkSimulation"))!["day_changed"]!);
        var office = (await Park(client))["buildings"]!.AsArray()
            .Select(building => building!["ticket_office_info"]).Single(till => till is not null)!;
        Assert.Equal((double)office["max_money"]!, (double)office["money"]!);
    }

    private static async Task<JsonNode> Park(TestClient client) => (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!;
}
