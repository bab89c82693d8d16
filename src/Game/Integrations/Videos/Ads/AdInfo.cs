namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Tells one ad from the others.</summary>
/// <param name="AdUnit">Its kind.</param>
/// <param name="AuctionId">Each ad that was loaded has its own.</param>
public record AdInfo(string AdUnit, string? AuctionId);
