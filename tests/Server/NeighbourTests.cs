/*
 * Visits three neighbours' parks as a player and checks that their animals, homes and feeding
 * times agree with each other.
 */
using Halvorn.Fennic.Server.Features.Neighbours;

namespace Halvorn.Tests.Server;

public sealed class NeighbourTests : TestServer
{
    [Theory]
    [InlineData("Leni", "animal_rabbit")]
    [InlineData("Priya", "animal_tiger")]
    [InlineData("Tilda", "animal_elephant")]
    public async Task Neighbours_have_parks_full_of_hungry_animals(string name, string favourite)
    {
        var client = await Play();
        var park = (await client.Call("park", "getForeignParkOfUser", Neighbourhood.IdOf(name)))!["park"]!;
        // Enclosures are compared with the homes that animals name, so an enclosure without an
        // inhabitant fails the test.
        var homes = park["animals"]!.AsArray().Select(animal => (string)animal!["enclosure_instance_id"]!).ToHashSet();
        Assert.All(park["enclosures"]!.AsArray(), enclosure =>
        {
            Assert.Contains((string)enclosure!["_id"]!["$oid"]!, homes);
            // A feeding time that is not in the future means that the food has run out.
            Assert.True((long)enclosure["food_time"]! <= Time.GetUtcNow().ToUnixTimeSeconds());
        });
        Assert.Contains(park["animals"]!.AsArray(), animal => (string)animal!["animal_id"]! == favourite);
    }
}
