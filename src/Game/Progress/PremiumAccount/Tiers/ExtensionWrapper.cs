namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>An option of a tier as it is offered to this player.</summary>
/// <param name="UseProduct">He has a voucher for it.</param>
/// <param name="IsExtension">He has this tier, or it takes over what is left of another one.</param>
/// <param name="IsDowngrade">He has a higher tier.</param>
/// <param name="IsUpgrade">He has a lower tier.</param>
/// <param name="ExtraDays">Into which the rest of his tier is converted.</param>
public sealed record ExtensionWrapper(
    IPremiumAccountTierTemplate Template, int Days, bool UseProduct, bool IsExtension, bool IsDowngrade, bool IsUpgrade, int ExtraDays);
