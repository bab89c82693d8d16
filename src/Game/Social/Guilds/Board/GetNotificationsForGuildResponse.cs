namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>What stands on the guild's board: all that is pinned, or the newest.</summary>
public sealed class GetNotificationsForGuildResponse
{
    public bool Pinned { get; set; }
    public List<VOGuildNotification> Notifications { get; set; } = [];

    /// <summary>Why the player may not read it; none if he may.</summary>
    public string? Result { get; set; }
}
