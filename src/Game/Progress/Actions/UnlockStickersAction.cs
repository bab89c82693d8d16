using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives a guild more stickers for its chat.</summary>
public class UnlockStickersAction : VOGuildAction
{
    public string PackId { get; set; } = "";
}
