/*
 * Starts the game three times on one folder and prints how long window, server and login take.
 * Each Start is a whole session: the login message adds a Leaver to the world, whose Quit lets Run
 * return, and the world and the server are closed before the next one begins.
 */
using System.Diagnostics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Server;

namespace Halvorn.Benchmarks;

/// <summary>How long a player waits from opening the game to being logged in, with and without what an earlier start has kept.</summary>
internal static class StartMeasurement
{
    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("fennic").FullName;
        Start(folder, "first start ever");
        Start(folder, "with a filled cache");
        // Only the cache goes; the server's data stays, which sets this start apart from the
        // first.
        Directory.Delete(Path.Combine(folder, "Cache"), recursive: true);
        Start(folder, "with an empty cache");
        Directory.Delete(folder, recursive: true);
    }

    private static void Start(string folder, string how)
    {
        var watch = Stopwatch.StartNew();
        using var host = new Host("Fennic", offscreen: true);
        host.World.System<Folders>().Data = folder;
        var server = LocalServer.Start(new() { DataFolder = Path.Combine(folder, "server") });
        var opened = watch.Elapsed;
        FennicGame.Open(host.World, server.Address);
        ServiceLocator.GetService<IMessageBus>().Subscribe<UserDataReceivedMessage>(_ =>
        {
            // The elapsed time is read before GetTotalMemory(true), so the collection that this
            // forces doesn't count.
            Console.WriteLine(
                $"{how}: window and server {opened.TotalSeconds:0.00} s, logged in after {watch.Elapsed.TotalSeconds:0.00} s, "
                + $"{GC.GetTotalMemory(true) / 1e6:0} MB of objects, {Environment.WorkingSet / 1e6:0} MB in all");
            host.World.Create("Patience").Add(new Leaver());
        });
        host.Run();
        // Goes through a copy, so the roots may change while they are destroyed.
        foreach (var root in host.World.Roots.ToArray()) root.Destroy();
        host.World.ClearAway();
        server.DisposeAsync().AsTask().Wait();
    }

    /// <summary>Gives the cache time to be written.</summary>
    private sealed class Leaver : Component
    {
        protected override void OnUpdate(float seconds)
        {
            // Compares the world's clock, not the time since the login.
            if (World.Clock.Time > 5) World.System<Lifecycle>().Quit();
        }
    }
}
