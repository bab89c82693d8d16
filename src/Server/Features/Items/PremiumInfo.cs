namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>The extension of a product that pays for some days of a premium account.</summary>
internal sealed record PremiumInfo(string PremiumTier, int Days);
