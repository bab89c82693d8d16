namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>Which relations a player has. Whoever invites him enters one here.</summary>
[Document("FriendList", OthersMayWrite = true)]
internal sealed class FriendList
{
    public List<string> Relations { get; set; } = [];

    /// <summary>So many more friends he may have than he began with.</summary>
    public int PlacesBought { get; set; }
}
