using System.Diagnostics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Server;

namespace Halvorn.Benchmarks.Park;

/// <summary>The game with a server of its own, started as players start it, on a clock that goes on with each frame.</summary>
internal sealed class RunningGame : IDisposable
{
    private const double FrameLength = 1.0 / 30;

    private readonly Http http;

    /// <param name="folder">Where both keep what they know; a second start goes on there.</param>
    /// <param name="achievements">A large park reaches some at once, and their popups lie over it.</param>
    /// <param name="timeline">Is told what has been reached.</param>
    public RunningGame(string folder, bool achievements = false, StartTimeline? timeline = null)
    {
        var content = Path.Combine(folder, "content");
        Server = LocalServer.Begin(new()
        {
            DataFolder = Path.Combine(folder, "server"), ContentFolder = content, Time = Time,
            // Nobody speaks up in the middle of a measurement.
            Achievements = achievements, Story = achievements, Tutorial = false, Guidance = false, DailyTasks = false, Neighbours = false,
        });
        FennicGame.ReadAhead();
        Host = new Host("Benchmark", time: Time, offscreen: true);
        Host.World.System<Folders>().Data = Path.Combine(folder, "client");
        http = Host.World.System<Http>();
        timeline?.Mark("the window is open");
        Bootstrap.PreventIntro = true;
        FennicGame.Open(Host.World, Server.Address);
        timeline?.Mark("the game is open");
        Server.WaitForStart();
        timeline?.Mark("the server runs");
        timeline?.Follow();
    }

    /// <summary>In the middle of a month: at its end, the season's reward comes, and lies over what is measured.</summary>
    public DrivenTime Time { get; } = new(new DateTimeOffset(2026, 6, 10, 12, 0, 0, TimeSpan.Zero));
    public LocalServer Server { get; }
    public Host Host { get; }

    /// <summary>Makes a folder with what the server serves, for a measurement to change.</summary>
    /// <param name="change">Gets the folder of the content.</param>
    public static string Prepare(Action<string> change)
    {
        var folder = Directory.CreateTempSubdirectory("fennic").FullName;
        var (served, content) = (Path.Combine(AppContext.BaseDirectory, "content", "server"), Path.Combine(folder, "content"));
        foreach (var file in Directory.EnumerateFiles(served, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(content, Path.GetRelativePath(served, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        change(content);
        return folder;
    }

    /// <summary>Runs frames in real time until something has happened.</summary>
    /// <param name="begin">Leads to it.</param>
    public void Await<T>(Action? begin = null) where T : class, IMessage
    {
        var happened = false;
        using var token = ServiceLocator.GetService<IMessageBus>().Subscribe<T>(_ => happened = true);
        begin?.Invoke();
        while (!happened)
        {
            var start = Stopwatch.GetTimestamp();
            Host.Frame();
            // While the game loads, its frames come as fast as they can.
            var left = 1.0 / Host.World.System<Pace>().FrameRate - Stopwatch.GetElapsedTime(start).TotalSeconds;
            if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
            Time.Advance(Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
    }

    /// <summary>Lets time pass before the next frame. The clock must not run ahead of the server.</summary>
    public void Pass(double seconds = FrameLength)
    {
        Time.Advance(seconds);
        http.WaitForAnswers(180);
    }

    public void Wait(double seconds, double frame = FrameLength)
    {
        for (var left = seconds; left > 0; left -= frame)
        {
            Pass(frame);
            Host.Frame();
        }
    }

    public void Dispose()
    {
        Host.World.System<Lifecycle>().Quit();
        Host.Frame();
        foreach (var root in Host.World.Roots.ToArray()) root.Destroy();
        Host.World.ClearAway();
        Host.Dispose();
        Server.DisposeAsync().AsTask().Wait();
    }
}
