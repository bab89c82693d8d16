using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Visits;

/// <summary>What servers of this service may answer to help in a friend's park. This one books it with the command.</summary>
public sealed class JobDoneResult
{
    /// <summary>Friend points for it.</summary>
    [JsonProperty("granted_points")]
    public int GrantedPoints { get; set; }

    [JsonProperty("invite_id")]
    public MongoId InviteId { get; set; } = "";
}
