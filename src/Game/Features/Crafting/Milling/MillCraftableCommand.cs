/*
 * Trades pieces of one product for dust: it checks the stock, removes the pieces, credits the dust
 * and raises the statistic by the same sum. The transfer data names only the product and the
 * amount, not the dust.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Crafting.Milling;

/// <summary>Takes products out of the warehouse and gives dust for them.</summary>
public sealed class MillCraftableCommand(CraftableInfo craftable, int amount) : AbstractCommand
{
    public override string CommandName => "millCraftable";

    private string ProductId => $"{craftable.ProductTemplate.Id}";

    private static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();

    protected override void ValidateExecution()
    {
        // Zero and negative amounts are refused, as is more than the warehouse holds; exactly the
        // whole stock is allowed.
        if (craftable.IsCraftable && amount > 0 && Warehouse.GetProductCount(ProductId, null) >= amount) ExecutionValidated();
    }

    protected override void ExecuteCommand()
    {
        Warehouse.RemoveProduct(ProductId, amount, used: false);
        // Worked out at execution with the modifiers of that moment. They apply to one piece
        // before the multiplication: if a piece gives 12, five give 60.
        var dust = craftable.DustFor(amount);
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Currency.Dust] = dust });
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.DustCollected(dust));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("product_id", ProductId);
        data.Add("amount", amount);
    }
}
