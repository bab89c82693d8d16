namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>What keeps a platform from asking the player.</summary>
public enum ConsentPlatformError
{
    Network = 100,
    Timeout = 101,
    ConsentData = 102,
    Other = 999,
}
