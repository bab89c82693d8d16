using System.Diagnostics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Server;

namespace Halvorn.Benchmarks.Park;

/// <summary>
/// Logs in to a large park, and prints how long it takes to appear, the longest frame meanwhile, the memory that it needs,
/// and what it costs to fly over it, to drag a ghost, to show pins and to open the shop.
/// On eight cores, 3000 things took 0.5 s, frames of at most 84 ms and 95 MB.
/// </summary>
internal static class ParkMeasurement
{
    private static readonly TimeSpan FrameLength = TimeSpan.FromSeconds(1.0 / 30);

    public static void Run(int things) => Run(things, static (host, _) => string.Join(
        '\n', Browsing.Measure(host), Carrying.Measure(host.World), Pinning.Measure(host.World), Flight.Measure(host.World)));

    /// <param name="things">How many stand in the park.</param>
    /// <param name="measure">Tells more about the running game and its server.</param>
    /// <param name="prepare">Changes the server's content, in the folder that it is given.</param>
    /// <param name="time">A clock of its own for game and server.</param>
    /// <param name="furnish">Changes the player on the server, at the end of the first start.</param>
    /// <param name="achievements">A large park reaches some at once, and their popups lie over it.</param>
    public static void Run(
        int things, Func<Host, Uri, string> measure, Action<string>? prepare = null, DrivenTime? time = null,
        Action<LocalServer>? furnish = null, bool achievements = false)
    {
        var folder = Directory.CreateTempSubdirectory("fennic").FullName;
        try
        {
            var (served, content) = (Path.Combine(AppContext.BaseDirectory, "content", "server"), Path.Combine(folder, "content"));
            foreach (var file in Directory.EnumerateFiles(served, "*", SearchOption.AllDirectories))
            {
                var copy = Path.Combine(content, Path.GetRelativePath(served, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
            LargePlan.Write(Path.Combine(content, "parks", "park_main.txt"), things);
            prepare?.Invoke(content);
            var server = LocalServer.Start(new()
            {
                DataFolder = Path.Combine(folder, "server"), ContentFolder = content, Time = time ?? TimeProvider.System,
                // Nobody speaks up in the middle of a measurement.
                Achievements = achievements, Story = achievements, Tutorial = false, Guidance = false, DailyTasks = false,
            });
            // The first start makes the account and fills the caches; the second is what players know.
            Play(folder, server, time, (_, _) =>
            {
                furnish?.Invoke(server);
                return "";
            }, out _);
            Console.WriteLine(Play(folder, server, time, measure, out var shown));
            Console.WriteLine($"{shown:n0} things");
            server.DisposeAsync().AsTask().Wait();
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    private static string Play(string folder, LocalServer server, DrivenTime? time, Func<Host, Uri, string> measure, out int things)
    {
        using var host = new Host("Benchmark", time: time, offscreen: true);
        host.World.System<Folders>().Data = Path.Combine(folder, "client");
        FennicGame.Open(host.World, server.Address);

        var loggedIn = 0L;
        var full = false;
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<UserDataReceivedMessage>(_ => loggedIn = Stopwatch.GetTimestamp());
        bus.Subscribe<CompleteParkHandledMessage>(_ => full = true);
        var (longest, frames) = (TimeSpan.Zero, 0);
        while (!full)
        {
            var start = Stopwatch.GetTimestamp();
            time?.Advance(FrameLength.TotalSeconds);
            host.Frame();
            var took = Stopwatch.GetElapsedTime(start);
            if (took < FrameLength) Thread.Sleep(FrameLength - took);
            if (loggedIn == 0) continue;
            frames++;
            if (took > longest) longest = took;
        }
        var wait = Stopwatch.GetElapsedTime(loggedIn);
        things = ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntities().Count();
        for (var i = 0; i < 30; i++) host.Frame();
        var memory = GC.GetTotalMemory(forceFullCollection: true);
        var more = measure(host, server.Endpoint);
        foreach (var root in host.World.Roots.ToArray()) root.Destroy();
        host.World.ClearAway();
        return $"{wait.TotalMilliseconds:F0} ms from the login to the full park, "
            + $"in {frames} frames of at most {longest.TotalMilliseconds:F0} ms; "
            + $"game and server then hold {memory / 1e6:F0} MB\n{more}";
    }
}
