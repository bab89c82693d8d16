namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>Stands for the service that counts what players reach.</summary>
public sealed class AnalyticsSdkConsentService() : ConsentAdapter(GroupIdentifier.Ads, SDKIdentifier.GoogleFirebase);
