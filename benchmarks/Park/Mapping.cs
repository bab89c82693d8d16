using System.Diagnostics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Hosting;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.OverviewMap;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Benchmarks.Park;

/// <summary>
/// Opens the map of a large park, again and again, and paints it anew. It has to be there within 100 ms: with 3000 things it took 99 ms the
/// first time and 45 ms from then on, of which painting is 1.5 ms with 5 KB of garbage.
/// </summary>
internal static class Mapping
{
    private const int Frames = 5, Rounds = 200;

    public static string Measure(Host host)
    {
        using var meter = new FrameMeter(host.World);
        var usual = meter.Run().Time;
        var bus = ServiceLocator.GetService<IMessageBus>();
        var openings = Enumerable.Range(0, 3).Select(_ => Open()).ToList();

        var map = ServiceLocator.GetService<IOverviewMapManager>();
        var thing = ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).First();
        var (start, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < Rounds; i++)
        {
            map.SelectedEntity = i % 2 == 0 ? thing : null;
            map.DrawMap();
        }
        var (took, garbage) = (Stopwatch.GetElapsedTime(start) / Rounds, (GC.GetAllocatedBytesForCurrentThread() - before) / Rounds);
        return $"the map opens in {string.Join(", then ", openings.Select(static sum => $"{sum:F0} ms"))}; "
            + $"painting it takes {took.TotalMilliseconds:F1} ms and {garbage / 1024.0:F1} KB";

        // The frame of the click and those in which layout and markers follow, without what frames cost anyway.
        double Open()
        {
            var sum = 0.0;
            for (var frame = 0; frame < Frames; frame++)
                sum += meter.Frame(frame == 0 ? () => bus.Publish(new Navigate(bus, typeof(OverviewMapWindow))) : null);
            host.World.Find<OverviewMapWindow>()!.OnCloseClicked();
            meter.Run();
            return sum - Frames * usual;
        }
    }
}
