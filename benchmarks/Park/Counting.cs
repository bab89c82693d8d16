using System.Diagnostics;
using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.Tasks;

namespace Halvorn.Benchmarks.Park;

/// <summary>What a changed counter costs while all achievements and twenty tasks listen. It has to stay below 0.1 ms.</summary>
internal static class Counting
{
    private const int Tasks = 20, Changes = 20_000;

    public static string Measure()
    {
        var conditions = ServiceLocator.GetService<ITaskManager>().TaskTemplates.Take(Tasks)
            .SelectMany(static template => template.ReadConditions()).ToList();
        conditions.ForEach(static condition => condition.Register());
        var statistics = ServiceLocator.GetService<IStatistics>();
        var start = Stopwatch.GetTimestamp();
        // Up and down, so that no level is reached.
        for (var change = 0; change < Changes; change++) statistics.SetStat("plants_watered", change % 2);
        var each = Stopwatch.GetElapsedTime(start) / Changes;
        conditions.ForEach(static condition => condition.DeRegister());
        return $"a changed counter with {ServiceLocator.GetService<IAchievementManager>().AllActiveAchievements.Count} achievements "
            + $"and {Tasks} tasks: {each.TotalMilliseconds:0.0000} ms";
    }
}
