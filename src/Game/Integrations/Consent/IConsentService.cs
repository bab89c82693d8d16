namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>A service that has to know whether the player allows it to track him.</summary>
public interface IConsentService
{
    GroupIdentifier Group { get; }
    SDKIdentifier Identifier { get; }

    /// <summary>The player has been asked anew.</summary>
    void OnConsentChanged();
}
