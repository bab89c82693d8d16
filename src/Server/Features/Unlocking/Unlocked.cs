namespace Halvorn.Fennic.Server.Features.Unlocking;

/// <summary>Which parts of the game are open to a player.</summary>
[Document("Unlocked")]
internal sealed class Unlocked
{
    public HashSet<string> Features { get; set; } = [];
}
