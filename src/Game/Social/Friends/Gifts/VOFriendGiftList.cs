using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>What one friend has sent, until the player takes it.</summary>
public sealed class VOFriendGiftList
{
    /// <summary>The friendship that it comes from.</summary>
    public MongoId InviteId { get; set; } = "";

    public string UserName { get; set; } = "";

    public List<string> ProductIds { get; set; } = [];

    /// <summary>The stacks that will take them.</summary>
    public List<MongoId> UserProductIds { get; set; } = [];
}
