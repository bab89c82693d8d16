namespace Halvorn.Fennic.Social.Guilds;

/// <summary>
/// A feature of guilds, which the guild manager builds and keeps. It begins anew after the player has left a guild, so what it attaches in
/// <see cref="Initialize"/> it takes off again in <see cref="DeInitialize"/>.
/// </summary>
public interface IGuildSubManager
{
    void Initialize(GetGuildTemplatesResponse templates);

    void DeInitialize();

    /// <summary>Each minute, while the player is in a guild.</summary>
    void OnGuildNewsReceived(GetGuildNewsResponse news) { }
}
