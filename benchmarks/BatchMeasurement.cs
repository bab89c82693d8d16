using System.Diagnostics;
using Halvorn.Fennic.Server;
using Microsoft.Data.Sqlite;

namespace Halvorn.Benchmarks;

/// <summary>
/// How many batches a second the local server answers, each on the disk before its answer leaves, beside what the disk allows: plain
/// commits of the same bytes. With 50 clients it is to reach 0.6 of those. The two take turns, so that a busy machine slows both.
/// </summary>
internal static class BatchMeasurement
{
    private const double Seconds = 2;
    private const int Rounds = 5;

    public static async Task Run()
    {
        foreach (var players in (int[])[1, 50])
        {
            var folder = Directory.CreateTempSubdirectory("fennic").FullName;
            await using (var server = LocalServer.Start(new() { DataFolder = folder }))
            {
                var clients = await Task.WhenAll(Enumerable.Range(0, players).Select(i => Client.LogIn(server.Endpoint, $"device {i}")));
                // Until the runtime has compiled what is hot.
                for (var round = 0; round < 2; round++) await Batches(clients);
                var bytes = WrittenByABatch(folder);
                var rounds = new List<(double Batches, double Plain)>();
                for (var round = 0; round < Rounds; round++) rounds.Add((await Batches(clients), PlainCommits(folder, bytes, players)));
                var shares = rounds.Select(round => round.Batches / round.Plain).Order().ToList();
                Console.WriteLine($"{players} clients: {rounds.Average(round => round.Batches):0} batches a second, "
                    + $"{rounds.Average(round => round.Plain):0} plain commits of {bytes.Length} bytes: "
                    + $"{shares[Rounds / 2]:0.00} ({shares[0]:0.00} to {shares[^1]:0.00})");
            }
            Directory.Delete(folder, recursive: true);
        }
    }

    private static async Task<double> Batches(Client[] clients)
    {
        var watch = Stopwatch.StartNew();
        return (await Task.WhenAll(clients.Select(client => Play(client, watch)))).Sum() / watch.Elapsed.TotalSeconds;
    }

    /// <summary>The settings that it has changed, and its answer.</summary>
    private static byte[] WrittenByABatch(string folder)
    {
        using var connection = Open(Path.Combine(folder, "server.db"));
        using var query = new SqliteCommand("""
            SELECT CAST(settings.body || answers.body AS BLOB) FROM documents AS settings, answers
            WHERE kind = 'PlayerSettings' AND CAST(settings.body AS TEXT) LIKE '%batches%' ORDER BY message DESC LIMIT 1
            """, connection);
        return (byte[])query.ExecuteScalar()!;
    }

    /// <summary>The least that could be done: one row for each player, overwritten in a transaction as durable as the server's.</summary>
    private static double PlainCommits(string folder, byte[] bytes, int players)
    {
        using var connection = Open(Path.Combine(folder, "plain.db"));
        using var prepare = new SqliteCommand(
            "PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; CREATE TABLE IF NOT EXISTS rows (id INTEGER PRIMARY KEY, body BLOB)",
            connection);
        prepare.ExecuteNonQuery();
        using var write = new SqliteCommand("INSERT OR REPLACE INTO rows VALUES ($id, $body)", connection);
        var id = write.Parameters.Add("$id", SqliteType.Integer);
        write.Parameters.AddWithValue("$body", bytes);
        var (watch, commits) = (Stopwatch.StartNew(), 0);
        for (; watch.Elapsed.TotalSeconds < Seconds; commits++)
        {
            // A row that stays the same is not written.
            BitConverter.TryWriteBytes(bytes, commits);
            id.Value = commits % players;
            write.ExecuteNonQuery();
        }
        return commits / watch.Elapsed.TotalSeconds;
    }

    private static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    private static async Task<int> Play(Client client, Stopwatch watch)
    {
        var batches = 0;
        for (; watch.Elapsed.TotalSeconds < Seconds; batches++)
        {
            var command = new
            {
                command_name = "saveSettings", client_time = DateTimeOffset.UtcNow.ToUnixTimeSeconds(), settings = new { batches },
            };
            var answer = await client.Call("commands", "executeBatch", new[] { command }, "batch_lazy");
            if ((bool?)answer["result"]?["batch"]?[0]?["success"] != true)
                throw new InvalidDataException($"The server refuses: {answer}");
        }
        return batches;
    }
}
