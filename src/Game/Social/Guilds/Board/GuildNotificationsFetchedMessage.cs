/*
 * Carries the board's entries to the listeners, with two flags that tell an empty list from one
 * that isn't known yet.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>The board is there.</summary>
public sealed class GuildNotificationsFetchedMessage(
    object sender, List<IGuildNotification> notifications, bool containsNewest, bool containsPinned) : MessageBase(sender)
{
    public List<IGuildNotification> Notifications => notifications;
    public bool ContainsNewest => containsNewest;
    public bool ContainsPinned => containsPinned;
}
