namespace Halvorn.Fennic.Ui.Settings;

/// <summary>What the player has set. The account keeps it, so that it is the same on each device.</summary>
public interface ISettings
{
    /// <summary>Other players may send friend requests.</summary>
    bool AllowFriendRequests { get; set; }

    /// <summary>The player has chosen a name.</summary>
    bool UsernameValidated { get; set; }
}
