using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Halvorn.Engine.Device;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Content;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace Halvorn.Tests.Play;

/// <content>The server: how it starts and ends, what it serves, and what it has on its disk.</content>
public sealed partial class TestGame
{
    public void StartServer()
    {
        if (server is not null) return;
        var options = new ServerOptions
        {
            DataFolder = Path.Combine(folder, "server"), ContentFolder = content, Port = address?.Port ?? 0, Developer = true,
            Time = ServerIsBehind == default ? time : new ShiftedTime(time, -ServerIsBehind), Luck = new(Seed),
            HeadStart = HeadStart, Tutorial = Tutorial, Story = Story, DailyTasks = DailyTasks, Guidance = Guidance,
            AutoZoom = AutoZoom, Achievements = Achievements, Events = Events, Neighbours = NeighbourLife,
        };
        morning = content == UsualContent ? new(options) : null;
        if (!Directory.Exists(options.DataFolder) && Now == FirstDay) morning?.Settle();
        server = LocalServer.Start(options);
        server.Services.GetRequiredService<ILoggerFactory>().AddProvider(new ServerLog(Complain));
        address = server.Address;
    }

    /// <summary>Adds a file to the server's content, before the server starts. Tests beside this one don't see it.</summary>
    public void Serve(string path, ReadOnlySpan<byte> bytes)
    {
        var copy = Path.Combine(folder, "content");
        if (content != copy)
            foreach (var file in Directory.EnumerateFiles(content, "*", SearchOption.AllDirectories))
                SafeFile.Write(Path.Combine(copy, Path.GetRelativePath(content, file)), File.ReadAllBytes(file), flush: false);
        content = copy;
        SafeFile.Write(Path.Combine(content, path), bytes);
    }

    /// <summary>Adds lines to a table of the server, in the same way.</summary>
    public void AddRows(string table, params string[] rows)
    {
        var path = Path.Combine("tables", $"{table}.tsv");
        Serve(path, Encoding.UTF8.GetBytes(string.Join('\n', [.. File.ReadLines(Path.Combine(content, path)), .. rows])));
    }

    /// <summary>Gives one of the game's constants another value, in the same way.</summary>
    public void SetConstant(string name, double value)
    {
        var path = Path.Combine("tables", "constants.tsv");
        Serve(path, Encoding.UTF8.GetBytes(string.Join('\n', File.ReadLines(Path.Combine(content, path)).Select(row =>
            row.Split('\t') is [var first, _, .. var rest] && first == name ? string.Join('\t', [first, $"{value}", .. rest]) : row))));
    }

    /// <summary>From its next start on, the game reaches its server by a way that the test can spoil.</summary>
    public BadConnection Detour() => detour ??= new(() => Server);

    public void StopServer()
    {
        server?.DisposeAsync().AsTask().Wait();
        server = null;
    }

    /// <summary>The server is gone from one moment to the next, with no time to tidy up.</summary>
    public void KillServer()
    {
        var data = Path.Combine(folder, "server");
        var files = Directory.GetFiles(data).Where(static file => new FileInfo(file).Length > 0).ToDictionary(file => file, File.ReadAllBytes);
        StopServer();
        foreach (var file in Directory.GetFiles(data)) File.Delete(file);
        foreach (var (file, bytes) in files) File.WriteAllBytes(file, bytes);
    }

    /// <summary>The experience that the server has on its disk.</summary>
    public long Xp => (long?)Stored("Experience")?["xp"] ?? 0;

    /// <summary>The ids of other players.</summary>
    public IReadOnlyList<string> Neighbours =>
        ((string)Ask("SELECT group_concat(owner) FROM documents WHERE kind = $kind AND owner != $owner", "Account", "")!).Split(',');

    /// <summary>When something begins or ends for the player, as his documents and the server's templates have it.</summary>
    public IReadOnlyList<DateTimeOffset> Dates
    {
        get
        {
            var stored = Ask("SELECT group_concat(body) FROM documents WHERE owner = $owner", "", "");
            var templates = string.Join(' ', Server.Services.GetRequiredService<TemplateSets>().All.Values);
            return [.. Regex.Matches($"{stored} {templates}", @"\b[12]\d{9}\b").Select(static match => long.Parse(match.Value)).Distinct().Order()
                .Select(DateTimeOffset.FromUnixTimeSeconds)];
        }
    }

    /// <summary>What the server has on its disk about the player. None if there is no such document.</summary>
    /// <param name="document">The name of its class.</param>
    /// <param name="part">Which one, if there are several.</param>
    public JsonNode? Stored(string document, string part = "") =>
        Ask("SELECT body FROM documents WHERE kind = $kind AND owner = $owner AND part = $part", document, part) is byte[] body
            ? JsonNode.Parse(body) : null;

    /// <summary>Looks at the player as the server has him: <c>game.OnServer(player => player.Get&lt;Experience&gt;().Xp)</c>.</summary>
    internal T OnServer<T>(Func<Fennic.Server.Player, T> look) =>
        Server.Services.GetRequiredService<Switchboard>().Change(turn => look(new(turn.Documents, playerId, turn.Now)));

    /// <summary>Changes what the server has on its disk.</summary>
    public void Store(string document, string part, JsonNode body) => Ask(
        "INSERT OR REPLACE INTO documents (kind, owner, part, body) VALUES ($kind, $owner, $part, $body)", document, part,
        Encoding.UTF8.GetBytes(body.ToJsonString()));

    private object? Ask(string question, string document, string part, byte[]? body = null)
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(folder, "server", "server.db")};Pooling=False");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = question;
        command.Parameters.AddWithValue("$kind", document);
        command.Parameters.AddWithValue("$owner", playerId);
        command.Parameters.AddWithValue("$part", part);
        if (body is not null) command.Parameters.AddWithValue("$body", body);
        return command.ExecuteScalar();
    }
}
