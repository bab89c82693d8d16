using Microsoft.Data.Sqlite;

namespace Halvorn.Tests.Server.Storage;

/// <summary>A server that is killed in the first moments of its file leaves a journal of another kind than later on.</summary>
public sealed class JournalTests : TestServer
{
    protected override bool Developer => true;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_is_half_done_is_undone_and_not_in_the_copy_of_a_lost_file(bool lost)
    {
        var client = await Play();
        await client.Do("grantXp", new { amount = 7 });
        await Restart(() =>
        {
            var file = Path.Combine(Folder, "server.db");
            BreakOff(file, $"{file}-journal");
            if (lost) File.Delete(file);
        });
        Assert.Equal(7, (int)(await client.User())["current_xp"]!);
    }

    private void BreakOff(params string[] files)
    {
        Dictionary<string, byte[]> half;
        using (var connection = OpenDatabase())
        {
            // What doesn't fit into so small a cache is written before the end.
            using var command = new SqliteCommand(
                "PRAGMA journal_mode = DELETE; PRAGMA cache_size = 1; BEGIN; UPDATE documents SET body = zeroblob(10000)", connection);
            command.ExecuteNonQuery();
            half = files.ToDictionary(file => file, File.ReadAllBytes);
        }
        foreach (var (file, bytes) in half) File.WriteAllBytes(file, bytes);
    }
}
