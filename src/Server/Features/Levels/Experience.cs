namespace Halvorn.Fennic.Server.Features.Levels;

/// <summary>How far a player has come.</summary>
[Document("Experience")]
internal sealed class Experience
{
    public long Xp { get; set; }
    public int Level { get; set; } = 1;
}
