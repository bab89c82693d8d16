/*
 * Pays for a completion and uses up the whole stack to make one product. ExecuteCommand stores the
 * result and the number of parts taken, which AddTransferData and RevertExecution read afterwards,
 * so it must run before them.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>Pays for the parts that a set is missing, and turns it into the whole.</summary>
public sealed class CompleteConvertibleRequest(IUserProduct stack, IBasePrice? price) : BasePaymentRequest(price)
{
    private IUserProduct whole = null!;
    private int taken;

    public override string CommandName => "completeConvertible";

    /// <summary>
    /// Asks for the price again instead of reusing the one given at creation; it is empty if the
    /// stack can't be completed now.
    /// </summary>
    protected override IEnumerable<IBasePrice> PricesNow =>
        ServiceLocator.GetService<IProductConverterManager>().GetCompletionPrice(stack) is { } now ? [now] : [];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Read before Assemble removes the parts. With 7 of 10 parts, 7 are taken, and a revert
        // gives back 7, not 10.
        taken = stack.Count;
        whole = stack.Assemble(taken, made: 1);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("product_id", stack.Id);
        data.Add("user_product_id", whole.Id);
    }

    /// <summary>What has been placed meanwhile can't be taken apart.</summary>
    protected override bool RevertExecution()
    {
        if (whole.Count < 1) return false;

        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        warehouse.RemoveProductById(whole.Id, 1, used: true);
        warehouse.AddProduct(stack.ProductId, taken, increaseXpCount: true);
        // Takes back the count of one that Assemble raised.
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.Converted(whole.ProductId, -1));
        return true;
    }
}
