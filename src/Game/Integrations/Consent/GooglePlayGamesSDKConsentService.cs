namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>Stands for the platform's game service.</summary>
public sealed class GooglePlayGamesSDKConsentService() : ConsentAdapter(GroupIdentifier.Analytics, SDKIdentifier.GooglePlayGamesSDK);
