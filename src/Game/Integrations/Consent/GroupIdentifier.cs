namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>What for a service would like to track the player.</summary>
public enum GroupIdentifier
{
    Analytics = 0,
    Ads = 1,
}
