namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>The player's answer to one <see cref="ConsentType"/>.</summary>
public enum ConsentStatus
{
    GRANTED = 0,
    DENIED = 1,
}
