using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>What one friend has sent, until the player takes it.</summary>
public sealed class VOFriendGiftList
{
    /// <summary>The friendship that it comes from.</summary>
    [JsonProperty("invite_id")]
    public MongoId InviteId { get; set; } = "";

    [JsonProperty("user_name")]
    public string UserName { get; set; } = "";

    [JsonProperty("product_ids")]
    public List<string> ProductIds { get; set; } = [];

    /// <summary>The stacks that will take them.</summary>
    [JsonProperty("user_product_ids")]
    public List<MongoId> UserProductIds { get; set; } = [];
}
