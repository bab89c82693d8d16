namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>Stands for what the engine counts.</summary>
public sealed class EngineAnalyticsConsentService() : ConsentAdapter(GroupIdentifier.Analytics, SDKIdentifier.EngineAnalytics);
