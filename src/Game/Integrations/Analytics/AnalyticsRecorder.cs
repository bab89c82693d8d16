/*
 * Answers a dependency check at once, within the call, and writes events to the TrackingLog under
 * "analytics". Events that come while CollectionEnabled is false are dropped, not kept for later.
 */
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Integrations.Analytics;

/// <summary>Writes down what would be counted.</summary>
public sealed class AnalyticsRecorder : IAnalyticsSdk
{
    public bool CollectionEnabled { get; set; }

    public void CheckDependencies(Action<DependencyStatus> answer) => answer(DependencyStatus.Available);

    public void LogLevelUp(int level) => Write("level_up", new { level });

    public void LogTutorialComplete() => Write("tutorial_complete");

    private void Write(string what, object? details = null)
    {
        if (CollectionEnabled) World.Current.System<TrackingLog>().Write("analytics", what, details);
    }
}
