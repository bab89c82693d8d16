using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>What one of the two players has done about their friendship.</summary>
public sealed class VORelationInfo
{
    public MongoId UserId { get; set; } = "";

    public FriendState State { get; set; }

    /// <summary>When he has last helped in the other one's park.</summary>
    public EpochTime? JobDoneDate { get; set; }

    public bool HasHelpedToday => Friendship.HasHelpedToday(JobDoneDate?.ToLong(), EpochTime.NOW().ToLong());
}
