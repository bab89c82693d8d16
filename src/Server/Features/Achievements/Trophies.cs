namespace Halvorn.Fennic.Server.Features.Achievements;

/// <summary>How many levels of each achievement a player has been paid for.</summary>
[Document("Trophies")]
internal sealed class Trophies
{
    public Dictionary<string, int> Levels { get; set; } = [];

    /// <summary>Achievements whose next level the game has claimed too early.</summary>
    public HashSet<string> Disputed { get; set; } = [];
}
