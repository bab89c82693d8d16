namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>Whom the player gives or denies his consent. What is stored knows them by their numbers.</summary>
public enum SDKIdentifier
{
    Adjust = 0,

    /// <summary>No longer there. Nobody else may get its number.</summary>
    EngineAds = 1,

    EngineAnalytics = 2,
    GooglePlayGamesSDK = 3,
    GoogleFirebase = 4,
    GoogleAdmob = 5,
    IronSource = 6,
}
