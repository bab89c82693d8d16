using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Makes room for more members in a guild.</summary>
public class IncreaseMaxMembersAction : VOGuildAction
{
    public int Amount { get; set; }
}
