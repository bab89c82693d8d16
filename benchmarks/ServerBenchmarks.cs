/*
 * Times a LocalServer over HTTP, with its data in a temporary folder. Start logs in once and keeps
 * the id of a bench in the park, which the moves need; the benchmarks send their requests through
 * Call, and End deletes the folder once the server has been disposed of.
 */
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using BenchmarkDotNet.Attributes;
using Halvorn.Fennic.Server;

namespace Halvorn.Benchmarks;

/// <summary>What the local server takes for a batch of a player, which is on the disk when the answer comes, and to start.</summary>
[ShortRunJob]
public class ServerBenchmarks
{
    private readonly string folder = Directory.CreateTempSubdirectory("fennic").FullName;
    private readonly HttpClient client = new();
    private LocalServer server = null!;
    private string bench = "";
    private int id;

    [GlobalSetup]
    public void Start()
    {
        server = LocalServer.Start(new ServerOptions { DataFolder = folder });
        Call("user", "loginAction", "device",
            new { language = "EN", client_version = "1.0.0", platform = "Android", login_type = "standard" });
        bench = (string)Call("park", "getAllParksOfUser", "me")["parks"]![0]!["decoration"]![0]!["_id"]!["$oid"]!;
    }

    [GlobalCleanup]
    public async Task End()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The two cells differ, so each move, even the first of the next call, names another place
    /// than the one before.
    /// </summary>
    [Benchmark]
    public object MoveABenchTwice() => Call("commands", "executeBatch", new[] { Move(30), Move(34) }, "batch_lazy");

    [Benchmark]
    public object ReadThePark() => Call("park", "getAllParksOfUser", "me");

    /// <summary>
    /// Stopping is timed too. The new server gets the same folder, and as the field is replaced,
    /// later calls go to its endpoint.
    /// </summary>
    [Benchmark]
    public async Task RestartAServerThatKnowsItsPlayers()
    {
        await server.DisposeAsync();
        server = LocalServer.Start(new ServerOptions { DataFolder = folder });
    }

    private object Move(int cell) => new
    {
        command_name = "updateDecoration", client_time = DateTimeOffset.UtcNow.ToUnixTimeSeconds(), instance_id = bench,
        cell_x = cell, cell_y = 30, rotation = 0.0,
    };

    /// <summary>
    /// Numbers each request anew and puts that number, as msg_1 for the first, before the given
    /// parameters. Blocks until the answer is there and returns its result.
    /// </summary>
    private JsonNode Call(string source, string method, params object[] parameters)
    {
        id++;
        var message = new { source, method, @params = (object[])[$"msg_{id}", .. parameters], id, resend = false };
        using var answer = client.PostAsJsonAsync(server.Endpoint, message).GetAwaiter().GetResult();
        return JsonNode.Parse(answer.Content.ReadAsStream())!["result"]!;
    }
}
