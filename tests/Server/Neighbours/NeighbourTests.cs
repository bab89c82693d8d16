/*
 * Tests the neighbours both through the server and through their tables. Visits to their parks
 * show hungry animals in inhabited enclosures, and a park survives a restart until its stored
 * design is deleted. The names in the tables are read straight from the content files and kept
 * apart from those of the story.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Features.Neighbours;

namespace Halvorn.Tests.Server.Neighbours;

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
        // Ids of the homes that animals name; an enclosure missing from them would stand empty.
        var homes = park["animals"]!.AsArray().Select(animal => (string)animal!["enclosure_instance_id"]!).ToHashSet();
        Assert.All(park["enclosures"]!.AsArray(), enclosure =>
        {
            Assert.Contains((string)enclosure!["_id"]!["$oid"]!, homes);
            Assert.True((long)enclosure["food_time"]! <= Time.GetUtcNow().ToUnixTimeSeconds());
        });
        Assert.Contains(park["animals"]!.AsArray(), animal => (string)animal!["animal_id"]! == favourite);
    }

    /// <summary>
    /// Names of the story are split at spaces, so sharing a single part of one is already a clash.
    /// The comparison minds upper and lower case.
    /// </summary>
    [Theory]
    [InlineData("people")]
    [InlineData("neighbours")]
    public void Nobody_is_called_like_somebody_of_the_story(string table) =>
        Assert.Empty(NamesIn(table).Intersect(NamesIn("characters", column: 1).SelectMany(static name => name.Split(' '))));

    /// <summary>Nobody owns them, so older saves see the new ones too.</summary>
    [Fact]
    public async Task A_neighbour_whose_plan_has_changed_has_a_new_park()
    {
        var (id, before) = await Visit();
        await Restart();
        // Without a change to the stored design, a restart must keep both the park's id and its
        // contents.
        Assert.Equal((id, before), await Visit());
        await Restart(() => Sql("DELETE FROM documents WHERE kind = 'NeighbourDesign'"));
        var (newId, after) = await Visit();
        // The new park has another id but as many things as before, so it was planned again and
        // not left empty or doubled.
        Assert.Equal((false, before), (newId == id, after));

        async Task<(string Id, int Things)> Visit()
        {
            var park = (await (await Play()).Call("park", "getForeignParkOfUser", Neighbourhood.IdOf("Tilda")))!["park"]!.AsObject();
            // Adds up the lengths of the park's lists, whatever they hold; parts that are no list
            // count as zero.
            return ($"{park["_id"]}", park.Sum(part => (part.Value as JsonArray)?.Count ?? 0));
        }
    }

    /// <summary>
    /// The first line holds the headings and is skipped. A row with too few columns throws.
    /// </summary>
    private static IEnumerable<string> NamesIn(string table, int column = 0) =>
        File.ReadLines(Path.Combine(AppContext.BaseDirectory, "content", "server", "tables", $"{table}.tsv")).Skip(1)
            .Select(line => line.Split('\t')[column]);
}
