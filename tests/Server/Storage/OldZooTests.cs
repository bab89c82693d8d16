/*
 * Replaces the database by one built from an old SQL script and checks that the server opens it,
 * keeps its contents and goes on playing. The swap happens inside Restart, and the tables are
 * examined before the client logs in, so that they show what opening the file alone has made of
 * them.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Storage;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Server.Storage;

public sealed class OldZooTests : TestServer
{
    [Fact]
    public async Task A_zoo_from_before_the_file_had_a_version_opens_and_goes_on()
    {
        await Restart(() =>
        {
            File.Delete(Path.Combine(Folder, "server.db"));
            Sql(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Storage", "first-zoo.sql")));
        });
        var kinds = Server.Services.GetRequiredService<DocumentKinds>();
        // SQLite joins the distinct kinds with commas, which is what the Split below relies on. A
        // kind that no class knows any more would make Find return null.
        var stored = (string)Sql("SELECT group_concat(DISTINCT kind) FROM documents")!;
        Assert.All(stored.Split(','), kind => Assert.NotNull(kinds.Find(kind)));
        Assert.Equal(1L, Sql("SELECT count(DISTINCT session) FROM answers"));

        var client = await Play();
        var user = await client.User();
        Assert.Equal(("Ada", 2, 72, "fox"),
            ((string)user["login"]!, (int)user["current_level"]!, (int)user["current_xp"]!, (string)user["settings"]!["avatar_id"]!));
        Assert.Equal((358, 29), ((int)user["balance"]!["default"]!, (int)user["balance"]!["premium"]!));
        var park = (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!;
        // The numbers follow the order of the list names beside them: 2 buildings, 2 enclosures,
        // 33 decorations, 33 grounds and 4 pieces of debris.
        Assert.Equal([2, 2, 33, 33, 4], ((string[])["buildings", "enclosures", "decoration", "grounds", "debris"]).Select(Count));
        Assert.Equal("0123456789abcdef01234567", (string)Assert.Single(park["animals"]!.AsArray())!["enclosure_instance_id"]!);
        // Reading is not enough: the old park must also get through a step of the simulation.
        await client.Do("updateParkSimulation");

        int Count(string list) => ((JsonArray)park[list]!).Count;
    }
}
