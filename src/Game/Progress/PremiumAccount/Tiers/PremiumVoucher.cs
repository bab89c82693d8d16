using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Keys in the warehouse, which are redeemed where the account is extended.</summary>
public sealed class PremiumVoucher(IPremiumAccountManager account) : IProductTemplateExtension, ISpecialProductInfo
{
    public IProductTemplate ProductTemplate { get; set; } = null!;

    public void HandleEffect() => account.ShowExtensionWindow(voucher: $"{ProductTemplate.Id}");
}
