using Halvorn.Fennic.Agents.Visitors;

namespace Halvorn.Fennic.Social.Friends.Visitors;

/// <summary>A friend who walks in the player's park.</summary>
public sealed class FriendVisitorData(IFriend friend) : VisitorData
{
    /// <summary>As the server has told of him last.</summary>
    public IFriend Friend { get; set; } = friend;
}
