namespace Halvorn.Fennic.Social.Friends;

/// <summary>The answer to "getFriends".</summary>
public sealed class GetFriendsResult
{
    public int Offset { get; set; }

    /// <summary>How many fill a place.</summary>
    public int Total { get; set; }

    /// <summary>How many are still to be helped today.</summary>
    public int FriendJobs { get; set; }

    public List<VOFriend> Data { get; set; } = [];
}
