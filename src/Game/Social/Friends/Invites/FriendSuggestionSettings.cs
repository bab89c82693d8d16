namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>How a suggested player shows himself.</summary>
public sealed class FriendSuggestionSettings
{
    public string AvatarId { get; set; } = "";
}
