namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <summary>What the visitors of a park want to buy.</summary>
public sealed class VOPurchaseInfo
{
    public List<VOPurchaseData> PurchaseTypes { get; set; } = [];
}
