using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives a guild more parts for its emblem.</summary>
public class UnlockEmblemsAction : VOGuildAction
{
    public string PackId { get; set; } = "";
}
