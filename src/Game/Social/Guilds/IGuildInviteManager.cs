namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Knows who wants to join the player's guild.</summary>
public interface IGuildInviteManager
{
    bool NewInvitesAvailable { get; }

    void ShowGuildInviteWindow();
}
