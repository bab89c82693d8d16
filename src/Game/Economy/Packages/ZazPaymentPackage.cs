using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Packages;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>A package as this player can buy it.</summary>
public sealed class ZazPaymentPackage(VOPaymentPackage template, VOBoughtPaymentPackageAmount? bought, Func<string, string?> priceOf)
{
    public string Id => template.Id;
    public string PackageId => template.SoldId;
    public PaymentItemCategory Category => template.Category;

    /// <summary>Of diamonds.</summary>
    public int Amount => template.Amount;

    public VOPaymentPackage.Choices? PaymentItems => template.PaymentItems;
    public string? Icon => template.Icon;
    public string Name => Loca.Get(Id);
    public int BoughtAmount => bought?.Amount ?? 0;

    /// <summary>Empty if the store doesn't sell it.</summary>
    public string PriceText => priceOf(PackageId) ?? "";

    /// <summary>From when on the player can have it. None if he has had it once and for all.</summary>
    public EpochTime? NextTime => new PackageTerms(template.EveryDays, template.Once)
        .NextTime(BoughtAmount, bought?.Last?.ToLong() ?? 0) is { } time ? new EpochTime(time) : null;

    /// <summary>All rewards that may come with it.</summary>
    public IEnumerable<IAction> Actions =>
        (PaymentItems?.Items ?? []).SelectMany(static choice => choice).SelectMany(static item => item.Actions);

    public void OnBought() => bought = new(BoughtAmount + 1, EpochTime.NOW());
}
