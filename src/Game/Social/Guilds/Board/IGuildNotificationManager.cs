using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>Keeps the guild's message board.</summary>
public interface IGuildNotificationManager : IGuildSubManager
{
    /// <summary>A <see cref="GuildNotificationsFetchedMessage"/> follows.</summary>
    void FetchGuildNotifications(bool pinnedOnly, bool forceUpdate);

    /// <param name="message">A text, or the name of the sticker's icon.</param>
    /// <param name="messageType">Which of the two it is.</param>
    void SendUserNotification(string message, GuildNotificationType messageType);

    void ShowWindow();

    void PinNotification(string notificationId, bool pin);

    void DeleteNotification(string notificationId);

    /// <summary>The names of their icons.</summary>
    IEnumerable<string> GetUnlockedStickers();

    IReadOnlyList<IGuildNotification>? PinnedNotifications { get; }

    /// <summary>Somebody has written since the player was last here.</summary>
    bool NotificationsOutdatedAfterLogin { get; }
}
