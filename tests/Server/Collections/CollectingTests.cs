/*
 * Tests when the products of a collection count as collected and when it may be redeemed. Two
 * tests call the rules directly with plain values, and the third takes an open but empty
 * collection through the commands of a running server.
 */
using Halvorn.Fennic.Rules.Collections;

namespace Halvorn.Tests.Server.Collections;

public sealed class CollectingTests : TestServer
{
    protected override bool Developer => true;

    /// <summary>
    /// An empty colour counts as none, so the lion placed with "" fits where no colour is wanted.
    /// The goat is never counted, because the collection lists only the lion.
    /// </summary>
    [Theory]
    [InlineData(null, "", 1)]
    [InlineData("white", "white", 1)]
    [InlineData(null, "white", 0)]
    [InlineData("white", null, 0)]
    public void Another_colour_is_another_product(string? wanted, string? placed, int collected) =>
        Assert.Equal(collected, Collecting.Collected(["lion"], product => (product, wanted), [("lion", placed), ("goat", wanted)]).Count);

    [Theory]
    [InlineData(true, false, 3, true)]
    [InlineData(false, false, 3, false)]
    [InlineData(true, true, 3, false)]
    [InlineData(true, false, 2, false)]
    public void Only_an_open_and_full_collection_pays_and_only_once(bool available, bool redeemed, int collected, bool pays) =>
        Assert.Equal(pays, Collecting.MayRedeem(available, redeemed, collected, needed: 3));

    [Fact]
    public async Task A_collection_that_a_level_has_opened_pays_nothing_while_its_animals_are_missing()
    {
        const string id = "collection_first_friends";
        var client = await Play();
        await client.Do("grantXp", new { amount = 100_000_000 });
        await client.Do("levelUp", new { level = 9, action_params = new object[] { } });
        await client.Do("setTriggerExecuted", new { trigger_id = "trigger_collection_first", action_params = new object[] { } });
        // Shows that the collection is open before it is redeemed, so the refusal below can't come
        // from its being closed.
        Assert.Equal(id, (string?)Assert.Single((await client.User())["available_collections"]!.AsArray()));

        var early = client.Command("redeemProductCollection", new { collection_id = id, action_params = new object[] { } });
        Assert.False((bool)(await client.Execute(early))[0]["success"]!);
    }
}
