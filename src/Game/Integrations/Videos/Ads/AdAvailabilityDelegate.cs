namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Hears that an ad can be shown, or can't any more.</summary>
public delegate void AdAvailabilityDelegate(AdInfo? info, bool available);
