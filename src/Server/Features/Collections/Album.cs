namespace Halvorn.Fennic.Server.Features.Collections;

/// <summary>Which collections are open to a player, and which have paid him.</summary>
[Document("Album")]
internal sealed class Album
{
    public HashSet<string> Available { get; set; } = [];
    public HashSet<string> Redeemed { get; set; } = [];
}
