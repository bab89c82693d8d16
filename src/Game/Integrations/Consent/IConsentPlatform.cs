namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>
/// Asks the player in a dialog of its own, and keeps what he answers in the preferences under <see cref="AndroidPlatformBridge.KeyConsent"/>.
/// It reports on the main thread.
/// </summary>
public interface IConsentPlatform
{
    event Action? DialogClosed;

    /// <summary>There was nothing to ask.</summary>
    event Action? DialogNotOpened;

    event Action<ConsentPlatformError, string>? Failed;

    /// <param name="host">Where its dialog comes from.</param>
    /// <param name="gameId">By which the platform knows what this game has to ask.</param>
    void Initialize(string host, string gameId, string productName, string languageCode);

    /// <summary>Opens the dialog if the player has still to be asked.</summary>
    void OpenDialogOnCheck();

    void OpenDialog();
}
