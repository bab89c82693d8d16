namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>Stands for those who choose the videos.</summary>
public sealed class AdConsentService() : ConsentAdapter(GroupIdentifier.Ads, SDKIdentifier.IronSource);
