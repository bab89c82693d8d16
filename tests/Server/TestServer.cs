/*
 * Gives each test a running server, a temporary folder and a clock that stands still until it is
 * moved. Tests reach the server in two ways: as a player through the client from Connect or Play,
 * or from inside through Feature, Change and Sql. Restart replaces the server but keeps folder and
 * clock, and DisposeAsync removes both server and folder.
 */
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Server;

/// <summary>A server of its own for each test, with a folder that goes with it and a clock that only the test moves.</summary>
public abstract class TestServer : IAsyncDisposable
{
    /// <summary>
    /// The initialisers of Folder and Time have run by now, which Options relies on. The
    /// overridable properties are read here too, before the body of a derived constructor, so an
    /// override must not depend on what that sets.
    /// </summary>
    protected TestServer() => Server = LocalServer.Start(Options);

    protected string Folder { get; } = Directory.CreateTempSubdirectory("fennic").FullName;
    protected DrivenTime Time { get; } = new(new DateTimeOffset(2026, 3, 2, 8, 0, 0, TimeSpan.Zero));
    protected LocalServer Server { get; private set; }
    protected virtual bool Developer => false;

    /// <summary>The neighbours do as they like, which takes from the luck of the test.</summary>
    protected virtual bool Neighbours => false;

    protected virtual string ContentFolder => Path.Combine(AppContext.BaseDirectory, "content", "server");

    /// <summary>
    /// Built anew at each read, so a restart gets the same folder and clock but a new Luck.
    /// </summary>
    private ServerOptions Options => new()
    {
        DataFolder = Folder, Time = Time, Luck = new(Luck.Seed), Developer = Developer, ContentFolder = ContentFolder, Tutorial = false,
        Neighbours = Neighbours,
    };

    /// <summary>
    /// The address is asked for at each message, so a client goes on working after Restart.
    /// </summary>
    protected TestClient Connect(string device = "device") => new(() => Server.Endpoint, Time) { Device = device };

    protected async Task<TestClient> Play(string device = "device")
    {
        var client = Connect(device);
        await client.Login();
        return client;
    }

    protected async Task Restart(Action? meanwhile = null)
    {
        // The old server has to be gone before the new one opens the same folder; meanwhile runs
        // while neither is up.
        await Server.DisposeAsync();
        meanwhile?.Invoke();
        Server = LocalServer.Start(Options);
    }

    /// <summary>
    /// After Restart, ask again: what was fetched earlier belongs to the server that was disposed.
    /// </summary>
    protected T Feature<T>() where T : class => Server.Services.GetRequiredService<T>();

    /// <summary>Behind the back of the client.</summary>
    private protected async Task<T> Change<T>(TestClient client, Func<Player, T> change)
    {
        // The id comes from the server, so the client must have logged in.
        var id = (string)(await client.User())["_id"]!;
        return Feature<Switchboard>().Change(turn => change(new(turn.Documents, id, turn.Now)));
    }

    /// <summary>The server's file, seen from outside.</summary>
    protected SqliteConnection OpenDatabase()
    {
        // Without pooling, closing the connection really lets go of the file, which could
        // otherwise keep the folder from being deleted.
        var connection = new SqliteConnection($"Data Source={Path.Combine(Folder, "server.db")};Pooling=false");
        connection.Open();
        return connection;
    }

    protected object? Sql(string text)
    {
        using var connection = OpenDatabase();
        using var command = new SqliteCommand(text, connection);
        return command.ExecuteScalar();
    }

    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
