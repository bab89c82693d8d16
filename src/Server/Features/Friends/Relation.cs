using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>A friendship or an invitation between two players. It is stored once, under its own id, so that both see the same.</summary>
[Document("Relation")]
internal sealed class Relation
{
    public string Id { get; set; } = "";

    /// <summary>The one who asked, and the one who was asked.</summary>
    public List<Side> Sides { get; set; } = [];

    /// <summary>How good friends they are.</summary>
    public int Xp { get; set; }

    public DateTimeOffset Created { get; set; }

    /// <summary>Since when they are friends, or were.</summary>
    public DateTimeOffset? Accepted { get; set; }

    public DateTimeOffset? Deleted { get; set; }

    public Side Of(Player player) => Sides.First(side => side.UserId == player.Id);

    public Side OtherThan(Player player) => Sides.First(side => side.UserId != player.Id);

    public FriendState StateFor(Player player) => Friendship.StateOf(Of(player).State, OtherThan(player).State);

    /// <summary>What one of the two has done about the friendship, and what waits for him in it.</summary>
    internal sealed class Side
    {
        public string UserId { get; set; } = "";
        public FriendState State { get; set; }

        /// <summary>When he has last helped the other one.</summary>
        public DateTimeOffset? Helped { get; set; }

        /// <summary>Friend points for helping, until he fetches them.</summary>
        public int Collected { get; set; }

        /// <summary>The same for having been helped.</summary>
        public int Received { get; set; }

        /// <summary>The other one has written something that he hasn't read.</summary>
        public bool Unread { get; set; }

        /// <summary>Products that the other one has sent him, until he takes them.</summary>
        public List<string> Gifts { get; set; } = [];
    }
}
