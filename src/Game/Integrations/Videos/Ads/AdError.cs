namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Why an ad could not be loaded or shown.</summary>
public sealed record AdError(string Description);
