using System.Text.Json.Nodes;

namespace Halvorn.Tests.Server.Animals;

public sealed class AnimalCommandTests : TestServer
{
    private const string Home = "0123456789abcdef01234567", Pip = "0123456789abcdef01234568";

    [Fact]
    public async Task Nothing_is_granted_to_an_animal_that_is_not_due_for_it()
    {
        var client = await Play();
        var user = await client.User();
        await client.Do("createEnclosure", new
        {
            prototype_id = "enclosure_steppe_small", cell_x = 28, cell_y = 24, rotation = 0, forced_id = Home,
            user_product_id = Stack(user, "product_enclosure_steppe_small"),
        });
        var meadow = (string)(await Park(client))["enclosures"]![0]!["_id"]!["$oid"]!;
        await Refused(client, "createAnimalInEnclosure", Fennec(meadow, 30, 43));
        await Refused(client, "createAnimalInEnclosure", Fennec(Home, 30, 43));
        await Refused(client, "freeAnimal", new { id = "product_animal_fennec", amount = 2, user_product_id = Stack(user) });
        await client.Do("createAnimalInEnclosure", Fennec(Home, 30, 26));
        var before = (await client.User()).AsObject().Where(IsWealth).Select(member => member.Value!.ToJsonString()).ToList();

        var free = new { type = "balance", price = 0, currency = "premium" };
        await Refused(
            client, "updateAnimal",
            new { instance_id = Pip, cell_x = 30, cell_y = 43, rotation = 0, enclosure_instance_id = meadow });
        await Refused(client, "growAnimal", new { id = Pip });
        await Refused(client, "collectAnimalGrownReward", new { id = Pip });
        await Refused(client, "extendBabyTime", new { instance_id = Pip, price_payed = free });
        await Refused(client, "instantHealed", new { instance_id = Pip, price_payed = free });
        await Refused(client, "freeHealedAnimal", new { product_list = new Dictionary<string, string> { [Pip] = Stack(user) } });
        await Refused(client, "rerollRehabShopSelection", new { price_payed = free });

        Assert.Equal(before, (await client.User()).AsObject().Where(IsWealth).Select(member => member.Value!.ToJsonString()));
        var fennec = (await Park(client))["animals"]![0]!;
        Assert.Equal(("male", Home, 26), ((string)fennec["gender"]!, (string)fennec["enclosure_instance_id"]!, (int)fennec["cell_y"]!));

        object Fennec(string enclosure, int x, int y) => new
        {
            prototype_id = "animal_fennec", cell_x = x, cell_y = y, rotation = 0, forced_id = Pip, enclosure_instance_id = enclosure,
            gender = "female", user_product_id = Stack(user),
        };
    }

    private static bool IsWealth(KeyValuePair<string, JsonNode?> member) => member.Key is "current_xp" or "balance" or "warehouse";

    /// <summary>What costs something fails in its answer, and all else as a whole.</summary>
    private static async Task Refused(TestClient client, string command, object keys)
    {
        var result = (await client.Execute(client.Command(command, keys)))[0];
        Assert.True(!(bool)result["success"]! || (int?)result["data"]?["result"] is not (null or 0), command);
    }

    private static async Task<JsonNode> Park(TestClient client) => (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!;

    private static string Stack(JsonNode user, string product = "product_animal_fennec") =>
        (string)user["warehouse"]!.AsArray().Single(stack => (string)stack!["product_id"]! == product)!["_id"]!["$oid"]!;
}
