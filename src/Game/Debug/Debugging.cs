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

    /// <summary>The same, but only the next time.</summary>
    public bool LogGarbageOnce { get; set; }

    /// <summary>Version, server and frame rate are written over the picture.</summary>
    public bool ExtendedInfo
    {
        get => Object.Find<ExtendedDebugInfo>().Exists();
        set
        {
            if (value == ExtendedInfo) return;
            if (value) Object.Add<ExtendedDebugInfo>();
            else Object.Find<ExtendedDebugInfo>()!.Destroy();
        }
    }

    protected override void OnStart()
    {
        ExtendedInfo = ServiceLocator.GetService<IConfigDataProvider>().ConfigData.Debug is { Extended: true };
        if (ExtendedInfo) Object.Add<ScreenShot>();
        StartRoutine(Report());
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

    private IEnumerator Report()
    {
        while (true)
        {
            if (LogGarbage || LogGarbageOnce) WriteReport();
            LogGarbageOnce = false;
            yield return Wait.Seconds(ReportPause);
        }
    }

    private static void WriteReport()
    {
        var modules = new[] { typeof(GameEntity), typeof(Debugging) }
            .SelectMany(static type => type.Assembly.GetTypes())
            .Where(static type => type is { IsAbstract: false, ContainsGenericParameters: false })
            .Where(static type => type.IsAssignableTo(typeof(IGameEntityModule)));
        Type[] observed = [typeof(GameEntity), .. modules];
        var collected = CollectAllGarbageReturnsCollectedKb();
        Log.Info($"[GC]Collected {collected} kBytes of Garbage\n{string.Join('\n', observed.Select(LogInstances))}");
    }
}
