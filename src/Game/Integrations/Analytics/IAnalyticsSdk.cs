namespace Halvorn.Fennic.Integrations.Analytics;

/// <summary>Counts what players do.</summary>
public interface IAnalyticsSdk
{
    /// <summary>Off until the player's consent is known. Events that come before are not counted.</summary>
    bool CollectionEnabled { get; set; }

    /// <summary>Finds out whether the device has what it takes. The answer may come on any thread.</summary>
    void CheckDependencies(Action<DependencyStatus> answer);

    void LogLevelUp(int level);
    void LogTutorialComplete();
}
