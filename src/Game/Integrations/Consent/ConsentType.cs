namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>What the player is asked about in the consent dialog. The stored answer has the names.</summary>
public enum ConsentType
{
    ANALYTICS_STORAGE = 0,
    AD_STORAGE = 1,
    AD_USER_DATA = 2,
    AD_PERSONALIZATION = 3,
}
