using System.Diagnostics;
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Benchmarks.Park;

/// <summary>
/// Lets 200 visitors loose on 1,000 tiles, and tells what they add to a frame, what a change of the paths takes, and whether anybody is
/// stuck or memory has grown after hours on a driven clock.
/// </summary>
internal sealed class Crowd(Host host, DrivenTime time)
{
    private const int Visitors = 200, Tiles = 1000;
    private const float FrameLength = 1f / 30;

    /// <summary>Nobody has a reason to stand still for so many seconds.</summary>
    private const int Patience = 300;

    private readonly DrivenPlayer player = new(host, time);
    private readonly Instance park = ServiceLocator.GetService<IInstanceManager>().Own;

    private List<GameEntity> Guests => [.. park.EntityManager.GetEntities().Where(VisitorFactory.IsVisitor)];

    public static void Run(double hours)
    {
        var time = new DrivenTime(DateTimeOffset.UtcNow);
        ParkMeasurement.Run(0, (host, _) => new Crowd(host, time).Measure(hours), Prepare, time);
    }

    /// <summary>The first park, with streets beyond it, and so popular that it draws them all.</summary>
    private static void Prepare(string content)
    {
        ToolUse.Prepare(content);
        File.WriteAllLines(Path.Combine(content, "tables", "popularity.tsv"), ["visitors\tneeded_popularity", "1\t0", $"{Visitors}\t1"]);

        var plan = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "content", "server", "parks", "park_main.txt")).ToList();
        var top = plan.IndexOf("") + 1;
        var rows = plan[top..].Select(static row => row.PadRight(208).ToCharArray()).Reverse().ToList();
        while (rows.Count < 208) rows.Add([.. new string(' ', 208)]);
        var laid = rows.Sum(static row => row.Count(static cell => cell is '=' or '-')) / 16;
        // One street leads east from the market place; the others cross every twelve cells.
        var streets = Enumerable.Range(13, 6).Select(static x => (X: x, Y: 9)).Concat(
            from y in Enumerable.Range(6, 45) from x in Enumerable.Range(19, 33) where x % 3 == 1 || y % 3 != 2 select (X: x, Y: y));
        foreach (var (x, y) in streets.Take(Tiles - laid))
            for (var row = 0; row < 4; row++) Array.Fill(rows[y * 4 + row], '=', x * 4, 4);
        rows.Reverse();
        File.WriteAllLines(Path.Combine(content, "parks", "park_main.txt"), [.. plan[..top], .. rows.Select(row => new string(row))]);
    }

    private static IAgentController? FigureOf(GameEntity guest) => guest.GetModule<AgentModule>()?.Controller;

    private string Measure(double hours)
    {
        player.WaitUntil(() => Guests is [_, ..] all && all.All(static guest => FigureOf(guest)?.Animator.Skeleton is not null), 60);
        player.Wait(30);
        var (guests, busy) = (Guests.Count, MeasureFrames());
        var (change, endurance) = (MeasureChange(), Endure(hours));
        park.EntityManager.RemoveEntities(Guests);
        player.Wait(1);
        var empty = MeasureFrames();
        return $"{guests} visitors on {park.PathManager.GetNavRects().Count} tiles add {busy.Time - empty.Time:F2} ms and "
            + $"{busy.Garbage - empty.Garbage} bytes of garbage to a frame of {empty.Time:F2} ms\n{change}\n{endurance}";
    }

    private (double Time, long Garbage) MeasureFrames()
    {
        using var meter = new FrameMeter(host.World);
        // The best of some rounds: the first ones are for the compiler.
        return Enumerable.Range(0, 5).Min(_ => meter.Run(Tick));

        // Only whole frames bring in the answers of the server, and without them the game would give up.
        void Tick(int frame)
        {
            if (frame % 15 == 0) player.Wait();
            time.Advance(FrameLength);
        }
    }

    /// <summary>A tile is laid at the far end and taken up again; each time the whole network is flooded, and all are told.</summary>
    private string MeasureChange()
    {
        var (paths, times) = (park.PathManager, new List<double>());
        var last = paths.GetNavRects().MaxBy(static tile => tile.Area.Y)!.Area;
        for (var round = 0; round < 21; round++)
        {
            var (tile, start) = (new NavRect(last.X, last.Y2, 4, 4, strollingArea: true), Stopwatch.GetTimestamp());
            paths.AddNavRect(tile);
            paths.RemoveNavRect(tile);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds / 2);
        }
        return $"A change of the paths takes {times.Order().ElementAt(times.Count / 2):F2} ms";
    }

    private string Endure(double hours)
    {
        var (stuck, memory) = (0, new List<long>());
        // Nobody comes to a ticket office whose till is full.
        var office = ServiceLocator.GetService<ITicketOfficeManager>().TicketOffice!.GetModule<BuildingDataProvider>()!;
        var newcomers = 0;
        using var gate = ServiceLocator.GetService<IMessageBus>().Subscribe<ReachedTicketOfficeMessage>(_ => newcomers++);
        for (var seconds = 0; seconds < hours * 3600; seconds += Patience)
        {
            // Who has hardly moved at any of many looks is stuck; one look could meet him where he has come back to.
            var places = Guests.Where(static guest => FigureOf(guest) is not null).ToDictionary(static guest => guest, PlaceOf);
            for (var look = 0; look < Patience / 10; look++)
            {
                player.Wait(10);
                if (look % 6 == 0) new CollectTicketOfficeCommand(office, videoWatched: false).Execute();
                foreach (var (guest, place) in places)
                    if (guest.Disposed || Vector3.Distance(PlaceOf(guest), place) > 1) places.Remove(guest);
            }
            foreach (var job in places.Keys.Select(static guest => guest.GetModule<AgentModule>()!.CurrentJob))
                Console.WriteLine($"Stuck: {job?.GetType().Name} {job?.PrintDebugInfo()}");
            stuck += places.Count;
            GC.Collect();
            GC.WaitForPendingFinalizers();
            memory.Add(GC.GetTotalMemory(forceFullCollection: true));
        }
        return $"After {hours} hours {newcomers} have paid, {Guests.Count} are about, {AgentModule.InstanceCount} agents are in memory, "
            + $"and {stuck} were stuck; every {Patience / 60} minutes memory held "
            + $"{string.Join(' ', memory.Select(static bytes => $"{bytes / 1e6:F1}"))} MB";

        static Vector3 PlaceOf(GameEntity guest) => FigureOf(guest)!.AAC.Transform.Position;
    }
}
