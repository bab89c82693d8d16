namespace Halvorn.Fennic.Economy.Packages;

/// <summary>A package as this player can buy it.</summary>
public sealed class ZazPaymentPackage(VOPaymentPackage template, int boughtAmount)
{
    public string Id => template.Id;
    public string PackageId => template.ReplacementPackageId ?? template.PackageId;
    public PaymentItemCategory Category => template.Category;
    public int Amount => template.Amount;
    public VOPaymentPackage.Choices? PaymentItems => template.PaymentItems;
    public string? Icon => template.Icon;
    public int BoughtAmount { get; set; } = boughtAmount;
}
