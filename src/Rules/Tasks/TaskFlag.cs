namespace Halvorn.Fennic.Rules.Tasks;

/// <summary>What sets a task apart from others of its type.</summary>
public enum TaskFlag
{
    /// <summary>Dealt by the server. It may be declined, and may come again.</summary>
    Generated = 0,
    Dailymap = 1,
}
