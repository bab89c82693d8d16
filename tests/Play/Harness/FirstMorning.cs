using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Cache;
using Halvorn.Fennic.Server;

namespace Halvorn.Tests.Play.Harness;

/// <summary>
/// What server and game have on their disks on a player's first morning: the neighbours have moved in, and the game has its templates. Tests
/// that begin alike begin with it, instead of waiting for it again.
/// </summary>
/// <param name="server">Folder, port, clock and luck are its own.</param>
internal sealed class FirstMorning(ServerOptions server)
{
    private readonly string kept = Path.Combine(
        MadeOnce.Mornings, ObjectId.Of($"{server with { DataFolder = "", Port = 0, Time = TimeProvider.System, Luck = Random.Shared }}"));

    /// <summary>Lets the neighbours move in, before the server starts.</summary>
    public void Settle()
    {
        var town = Path.Combine(kept, "town");
        MakeOnce(town, draft => LocalServer.Start(server with { DataFolder = draft, Port = 0, Luck = new(1) }).DisposeAsync().AsTask().Wait());
        TestGame.Copy(town, server.DataFolder);
    }

    /// <summary>Gives the templates to a device on which the game has never run.</summary>
    public void Unpack(World device)
    {
        var (templates, cache) = PlacesOfTemplates(device);
        if (Directory.Exists(cache) || !Directory.Exists(templates)) return;
        TestGame.Copy(templates, cache);
        CopyVersion(NotesIn(cache), device.System<Preferences>());
    }

    /// <summary>Keeps them, as soon as a game has them all.</summary>
    public void Keep(World device)
    {
        var (templates, cache) = PlacesOfTemplates(device);
        if (!device.System<Preferences>().Has(GenericCache.VersionPlayerprefsKey)) return;
        MakeOnce(templates, draft =>
        {
            TestGame.Copy(cache, draft);
            var notes = NotesIn(draft);
            CopyVersion(device.System<Preferences>(), notes);
            notes.Save();
        });
    }

    private (string Kept, string Used) PlacesOfTemplates(World device) =>
        (Path.Combine(kept, "templates"), Path.Combine(device.System<Folders>().Cache, GenericCache.CacheFoltername));

    private static Preferences NotesIn(string folder) => new(Path.Combine(folder, Preferences.FileName));

    private static void CopyVersion(Preferences from, Preferences to)
    {
        to.Set(GenericCache.VersionPlayerprefsKey, from.Whole(GenericCache.VersionPlayerprefsKey));
        to.Set(GenericCache.GameVersionKey, from.Text(GenericCache.GameVersionKey));
    }

    private static void MakeOnce(string folder, Action<string> make)
    {
        if (Directory.Exists(folder)) return;
        var draft = Directory.CreateDirectory($"{folder}-{Environment.ProcessId}").FullName;
        make(draft);
        try { Directory.Move(draft, folder); }
        // Another process has been quicker.
        catch (IOException) { Directory.Delete(draft, recursive: true); }
    }
}
