/*
 * Checks on a test server that animal commands grant nothing that is not due, whatever the client
 * claims. Commands go out either through Do, where they are meant to work, or through Refused,
 * which demands a failure. Home and Pip are ids chosen by the client and handed over as forced_id,
 * so later commands can name the enclosure and the animal. Baby skips the commands and sets up a
 * young animal directly in the player's state.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;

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
        // The park's first enclosure serves as the wrong place, in contrast to Home.
        var meadow = (string)(await Park(client))["enclosures"]![0]!["_id"]!["$oid"]!;
        await Refused(client, "createAnimalInEnclosure", Fennec(meadow, 30, 43));
        await Refused(client, "createAnimalInEnclosure", Fennec(Home, 30, 43));
        await Refused(client, "freeAnimal", new { id = "product_animal_fennec", amount = 2, user_product_id = Stack(user) });
        // Uses the same stack and the same id as the refused attempts, so those must not have used
        // up either.
        await client.Do("createAnimalInEnclosure", Fennec(Home, 30, 26));
        // Taken after the animal was placed, since placing changes the warehouse; from here on
        // nothing may change.
        var before = (await client.User()).AsObject().Where(IsWealth).Select(member => member.Value!.ToJsonString()).ToList();

        // A price named by the client, which must not be accepted in place of the real one.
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
        // The client asked for a female, yet the stored animal is male: the gender in the command
        // is not taken over. Enclosure and cell show that the refused move left no trace.
        Assert.Equal(("male", Home, 26), ((string)fennec["gender"]!, (string)fennec["enclosure_instance_id"]!, (int)fennec["cell_y"]!));

        object Fennec(string enclosure, int x, int y) => new
        {
            prototype_id = "animal_fennec", cell_x = x, cell_y = y, rotation = 0, forced_id = Pip, enclosure_instance_id = enclosure,
            gender = "female", user_product_id = Stack(user),
        };
    }

    [Fact]
    public async Task A_baby_brings_its_reward_once_however_often_it_has_been_in_the_warehouse()
    {
        // Evaluated from left to right, so the baby is in place before this client starts to play.
        var (baby, client) = (await Baby(secondsLeft: 0, extended: 0), await Play());
        for (var time = 0; time < 3; time++)
        {
            // Its time is up, but it has not been grown yet, and growing has to come before the
            // reward. A stay in the warehouse must not get round that.
            await Refused(client, "collectAnimalGrownReward", new { id = baby });
            await StoreAndPlace(client, baby);
            Time.Advance(2);
        }
        var xp = (long)(await client.User())["current_xp"]!;
        await client.Do("growAnimal", new { id = baby });
        await client.Do("collectAnimalGrownReward", new { id = baby });
        // The reward was collected just before, so a second one is refused.
        await Refused(client, "collectAnimalGrownReward", new { id = baby });
        Assert.True((long)(await client.User())["current_xp"]! > xp);
    }

    [Fact]
    public async Task The_third_extension_of_a_baby_costs_no_less_after_a_stay_in_the_warehouse()
    {
        var (baby, client) = (await Baby(secondsLeft: 100, extended: 2), await Play());
        await StoreAndPlace(client, baby);
        // Two extensions are already counted. If the stay in the warehouse reset that count, this
        // low price would pass.
        await Refused(client, "extendBabyTime", Extension(diamonds: 2));
        await client.Do("extendBabyTime", Extension(diamonds: 6));

        object Extension(int diamonds) => new { instance_id = baby, price_payed = new { type = "balance", price = diamonds, currency = "premium" } };
    }

    /// <summary>In an enclosure of its own.</summary>
    private async Task<string> Baby(int secondsLeft, int extended)
    {
        var id = "";
        // Plays as a client of its own to reach the player. The id is given by the server on
        // placing and leaves the callback through the captured variable.
        await Change(await Play(), player =>
        {
            Feature<EnclosureKind>().Place(player, player.Park, "enclosure_steppe_small", 28, 24, 0).Id = Home;
            var baby = Feature<AnimalKind>().Place(player, player.Park, "animal_fennec", 30, 26, 0);
            (baby.EnclosureInstanceId, baby.AdultTimeExtended) = (Home, extended);
            (baby.AdultTime, baby.AdultRewardGranted) = (player.Now.AddSeconds(secondsLeft), false);
            return id = baby.Id;
        });
        return id;
    }

    /// <summary>
    /// Puts the animal into a stack whose id the client picks, then places it from that stack under
    /// its old id. What is known of the animal has to survive the way there and back.
    /// </summary>
    private static async Task StoreAndPlace(TestClient client, string animal)
    {
        const string stack = "0123456789abcdef01234569";
        await client.Do("collectAnimalFromEnclosure", new { product_list = new Dictionary<string, string> { [animal] = stack } });
        await client.Do("createAnimalInEnclosure", new
        {
            prototype_id = "animal_fennec", cell_x = 30, cell_y = 26, rotation = 0, forced_id = animal, enclosure_instance_id = Home,
            user_product_id = stack,
        });
    }

    /// <summary>
    /// The parts of the user in which a wrongly granted gain would show.
    /// </summary>
    private static bool IsWealth(KeyValuePair<string, JsonNode?> member) => member.Key is "current_xp" or "balance" or "warehouse";

    /// <summary>What costs something fails in its answer, and all else as a whole.</summary>
    private static async Task Refused(TestClient client, string command, object keys)
    {
        var result = (await client.Execute(client.Command(command, keys)))[0];
        // A result code other than 0 counts as refused even when success is true; a missing code
        // does not. The command is the message if the check fails.
        Assert.True(!(bool)result["success"]! || (int?)result["data"]?["result"] is not (null or 0), command);
    }

    private static async Task<JsonNode> Park(TestClient client) => (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!;

    /// <summary>
    /// Single throws unless exactly one stack holds the product.
    /// </summary>
    private static string Stack(JsonNode user, string product = "product_animal_fennec") =>
        (string)user["warehouse"]!.AsArray().Single(stack => (string)stack!["product_id"]! == product)!["_id"]!["$oid"]!;
}
