namespace Halvorn.Fennic.App.Login;

/// <summary>Lets the server know who plays: by device, by portal account or, for testers, by anybody's name.</summary>
public interface ILoginManager
{
    /// <summary>Opens the account of this device.</summary>
    string DeviceUUID { get; }

    /// <summary>The next account that logs in is noted in the history.</summary>
    bool SaveLoginHistoryOnUser { get; set; }

    /// <summary>Asks whether this version may play. The answer is a <see cref="GameVersionValidatedMessage"/>.</summary>
    void ValidateVersion(string gameVersion);

    /// <param name="login">Counts for the whole run; none for the player of this device.</param>
    /// <param name="manually">Somebody has asked for it.</param>
    void Login(LoginData? login, bool manually);

    /// <summary>Logs a tester in as somebody else.</summary>
    /// <param name="loginType">"username" or "support-id".</param>
    /// <param name="login">Whom.</param>
    void LoginDev(string loginType, string login);

    /// <summary>Logs in as the player of a store's account.</summary>
    void LoginSteam(string ticket, string steamName);

    /// <summary>Logs in as before.</summary>
    void ReLogin();

    /// <summary>A text that came with the version check or the login, before all others.</summary>
    string? GetPreloadedLoca(string key);

    /// <summary>Opens a portal account and ties it to the player.</summary>
    void RegisterPortalAccount(string username, string password, string email);

    /// <summary>Logs in as the player to whom a portal account belongs.</summary>
    void LoginWithPortalData(string username, string password);

    /// <summary>Ties a portal account to the player, or offers to change to the player to whom it belongs.</summary>
    void ConnectPortalAccount(string username, string password);

    /// <summary>Offers to change to the player to whom another portal account belongs.</summary>
    void ValidatePortalLogin(string username, string password);

    /// <summary>The accounts that testers have used on this device, by device identifier.</summary>
    IReadOnlyDictionary<string, LoginHistoryEntry> GetLoginHistory();
}
