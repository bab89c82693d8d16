using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server;

namespace Halvorn.Benchmarks;

/// <summary>
/// How many batches a second the local server answers. Each is on the disk before its answer leaves. Measured on eight cores with eight
/// times as much to do: 135 to 246 on one connection, 187 to 228 on 50.
/// </summary>
internal static class BatchMeasurement
{
    private const double Seconds = 5;

    public static async Task Run()
    {
        foreach (var players in (int[])[1, 50])
        {
            var folder = Directory.CreateTempSubdirectory("fennic").FullName;
            await using (var server = LocalServer.Start(new() { DataFolder = folder }))
            {
                var clients = await Task.WhenAll(Enumerable.Range(0, players).Select(i => Client.LogIn(server.Endpoint, $"device {i}")));
                var watch = Stopwatch.StartNew();
                var batches = await Task.WhenAll(clients.Select(client => client.Play(watch)));
                Console.WriteLine($"{players} connections: {batches.Sum() / watch.Elapsed.TotalSeconds:0} batches a second");
            }
            Directory.Delete(folder, recursive: true);
        }
    }

    private sealed class Client(Uri server)
    {
        private readonly HttpClient http = new();
        private int id;

        public static async Task<Client> LogIn(Uri server, string device)
        {
            var client = new Client(server);
            await client.Call("user", "loginAction", device, new { language = "EN", login_type = "standard" });
            return client;
        }

        public async Task<int> Play(Stopwatch watch)
        {
            var batches = 0;
            for (; watch.Elapsed.TotalSeconds < Seconds; batches++)
            {
                var command = new
                {
                    command_name = "saveSettings", client_time = DateTimeOffset.UtcNow.ToUnixTimeSeconds(), settings = new { batches },
                };
                var answer = await Call("commands", "executeBatch", new[] { command }, "batch_lazy");
                if ((bool?)answer["result"]?["batch"]?[0]?["success"] != true)
                    throw new InvalidDataException($"The server refuses: {answer}");
            }
            return batches;
        }

        private async Task<JsonNode> Call(string source, string method, params object[] parameters)
        {
            id++;
            var message = new { source, method, @params = (object[])[$"msg_{id}", .. parameters], id, resend = false };
            using var answer = await http.PostAsJsonAsync(server, message);
            return (await answer.Content.ReadFromJsonAsync<JsonNode>())!;
        }
    }
}
