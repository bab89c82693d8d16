namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>A product that is given for stamp coins to accounts of a tier and of those above.</summary>
internal sealed record StampOffer(string Tier, string ProductId, int Coins);
