using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <summary>A visitor gives up on buying something. Several in a row reach the server as one.</summary>
public sealed class PurchaseExpiredCommand(VOVisitorPurchase wish, IVisitorPurchaseManager purchases) : AbstractCommand, IUnasked
{
    private const string Counts = "expired_counts";

    /// <summary>Those of two parks are not counted together.</summary>
    private readonly VOPurchaseInfo? purchasesOf = purchases.PurchaseInfo;

    public override string CommandName => "purchaseExpired";

    public override bool CanBeMerged(ICommand? command) => command is PurchaseExpiredCommand last && last.purchasesOf == purchasesOf;

    public override void Merge(Dictionary<string, object?> previousData)
    {
        var (counts, kind) = ((Dictionary<string, int>)previousData[Counts]!, wish.PurchaseType.GetKey());
        counts[kind] = counts.GetValueOrDefault(kind) + 1;
    }

    protected override void ExecuteCommand() => purchases.RemovePurchase(wish);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add(Counts, new Dictionary<string, int>());
        Merge(data);
    }
}
