namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Keeps the guild's message board.</summary>
public interface IGuildNotificationManager
{
    /// <summary>Somebody has written since the player was last here.</summary>
    bool NotificationsOutdatedAfterLogin { get; }
}
