using System.Collections;
using System.Reflection;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Start;

namespace Halvorn.Fennic.Debug;

/// <summary>Tells those who build the game what it does, as far as its settings say so.</summary>
public sealed class Debugging : Component
{
    private const float ReportPause = 5;

    /// <summary>Writes to the log every few seconds how many entities there are, so that leaks are seen.</summary>
    public bool LogGarbage { get; set; }

    protected override void OnStart()
    {
        if (ServiceLocator.GetService<IConfigDataProvider>().ConfigData.Debug is { Extended: true })
        {
            Object.Add<ExtendedDebugInfo>();
            Object.Add<ScreenShot>();
        }
        if (LogGarbage) StartRoutine(Report());
    }

    /// <summary>Reclaims memory until there is no more to be had.</summary>
    public static long CollectAllGarbageReturnsCollectedKb()
    {
        for (long total = 0; ;)
        {
            var before = GC.GetTotalMemory(false);
            GC.Collect();
            GC.WaitForPendingFinalizers();
            var reclaimed = before - GC.GetTotalMemory(true);
            if (reclaimed <= 0) return total / 1024;
            total += reclaimed;
        }
    }

    public static string LogInstances(Type type)
    {
        const BindingFlags inherited = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;
        return type.GetField("InstanceCount", inherited)?.GetValue(null) is { } count
            ? $"Instances of {type.Name}: {count}"
            : $"Instances of {type.Name} cannot be determined";
    }

    private static IEnumerator Report()
    {
        var modules = new[] { typeof(GameEntity), typeof(Debugging) }
            .SelectMany(static type => type.Assembly.GetTypes())
            .Where(static type => type is { IsAbstract: false, ContainsGenericParameters: false })
            .Where(static type => type.IsAssignableTo(typeof(IGameEntityModule)));
        Type[] observed = [typeof(GameEntity), .. modules];
        while (true)
        {
            var collected = CollectAllGarbageReturnsCollectedKb();
            Log.Info($"[GC]Collected {collected} kBytes of Garbage\n{string.Join('\n', observed.Select(LogInstances))}");
            yield return Wait.Seconds(ReportPause);
        }
    }
}
