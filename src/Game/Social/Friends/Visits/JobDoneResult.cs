using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends.Visits;

/// <summary>What servers of this service may answer to help in a friend's park. This one books it with the command.</summary>
public sealed class JobDoneResult
{
    /// <summary>Friend points for it.</summary>
    public int GrantedPoints { get; set; }

    public MongoId InviteId { get; set; } = "";
}
