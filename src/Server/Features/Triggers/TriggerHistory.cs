namespace Halvorn.Fennic.Server.Features.Triggers;

/// <summary>The triggers that a player has behind him.</summary>
[Document("TriggerHistory")]
internal sealed class TriggerHistory
{
    /// <summary>Executed or removed: these never come again.</summary>
    public HashSet<string> Retired { get; set; } = [];

    /// <summary>Those that the game has executed too early.</summary>
    public HashSet<string> Disputed { get; set; } = [];

    /// <summary>How often each repeating one has been executed.</summary>
    public Dictionary<string, int> Repeated { get; set; } = [];

    /// <summary>When one of each series was executed last.</summary>
    public Dictionary<string, DateTimeOffset> Series { get; set; } = [];
}
