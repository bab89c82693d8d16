namespace Halvorn.Fennic.Server.Features.ZazLevels;

/// <summary>The rank that the mayor has given a player's zoo.</summary>
[Document("ZooRank")]
internal sealed class ZooRank
{
    public int Level { get; set; }
}
