using System.Collections;

namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>The way to whoever asks the player for his consent and keeps the answer.</summary>
public interface IPlatformBridge
{
    /// <summary>A routine that ends when the player has answered, or need not be asked.</summary>
    IEnumerator Initialize();

    /// <param name="closedCallback">Called once, when the dialog has been closed.</param>
    /// <returns>There is a dialog.</returns>
    bool TryShowConsentPopup(Action closedCallback);

    /// <summary>Null where there is no answer.</summary>
    bool? HasUserAllowedToTrackNullable(SDKIdentifier sdk);

    /// <summary>It may lack answers.</summary>
    IReadOnlyDictionary<ConsentType, ConsentStatus> GetGoogleConsent();

    /// <summary>The player has the rights that people in the European Economic Area have.</summary>
    bool IsEea();
}
