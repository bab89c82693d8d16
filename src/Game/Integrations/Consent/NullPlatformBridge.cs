using System.Collections;

namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>For a game that sends nothing to others: nobody is asked, and all is granted.</summary>
public sealed class NullPlatformBridge : IPlatformBridge
{
    public IEnumerator Initialize()
    {
        yield break;
    }

    public bool TryShowConsentPopup(Action closedCallback) => false;

    public bool? HasUserAllowedToTrackNullable(SDKIdentifier sdk) => true;

    public IReadOnlyDictionary<ConsentType, ConsentStatus> GetGoogleConsent() =>
        Utilities.CreateUniformGoogleConsentDictionary(ConsentStatus.GRANTED);

    public bool IsEea() => true;
}
