namespace Halvorn.Fennic.App.Login;

/// <summary>Lets the server know who plays.</summary>
public interface ILoginManager
{
    string DeviceUUID { get; }

    /// <summary>Asks whether this version may play. The answer is a <see cref="GameVersionValidatedMessage"/>.</summary>
    void ValidateVersion(string gameVersion);

    void Login(LoginData? login, bool manually);

    /// <summary>Logs in as before.</summary>
    void ReLogin();

    /// <summary>A text that came with the last login.</summary>
    string? GetPreloadedLoca(string key);
}
