namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>The longer form in which servers of this service may send a conversation, page by page. This one sends the bare list.</summary>
public sealed class GetMessagesResult
{
    /// <summary>The friend wants to get messages.</summary>
    public bool InboxEnabled { get; set; }

    public int Offset { get; set; }
    public int Total { get; set; }
    public List<VOMessage> Data { get; set; } = [];
}
