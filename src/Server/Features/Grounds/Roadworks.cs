namespace Halvorn.Fennic.Server.Features.Grounds;

/// <summary>Where a tile has been taken up before the entrance: another one may follow, although the land isn't the player's.</summary>
[Document("Roadworks")]
internal sealed class Roadworks
{
    public HashSet<string> Gaps { get; set; } = [];
}
