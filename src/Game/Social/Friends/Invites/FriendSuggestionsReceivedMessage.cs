/*
 * Carries the proposed players to whoever listens, as the very list it was given, not a copy.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>The server proposes players to invite.</summary>
public sealed class FriendSuggestionsReceivedMessage(object sender, IReadOnlyList<VOFriendSuggestion> suggestions) : MessageBase(sender)
{
    public IReadOnlyList<VOFriendSuggestion> Suggestions => suggestions;
}
