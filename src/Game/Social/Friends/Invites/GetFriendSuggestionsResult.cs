namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>The longer form in which servers of this service may send their suggestions. This one sends the bare list.</summary>
public sealed class GetFriendSuggestionsResult
{
    public List<VOFriendSuggestion> Data { get; set; } = [];
}
