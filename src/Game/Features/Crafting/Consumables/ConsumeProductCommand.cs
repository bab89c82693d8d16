/*
 * Removes one piece, then runs the effects and keeps what they return for the transfer data. It
 * adds no check of its own, so ConsumablesManager.Consume tests the count and the effects before
 * it creates the command.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.Crafting.Consumables;

/// <summary>Takes one consumable out of the warehouse and carries out its effects.</summary>
public sealed class ConsumeProductCommand(IUserProduct item) : AbstractCommand
{
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "consumeProduct";

    protected override void ExecuteCommand()
    {
        ServiceLocator.GetService<IProductManager>().GetWarehouse().RemoveProductById(item.Id, 1, used: true);
        // The product must carry consumable data, or this throws after the piece is gone.
        actionParams = item.ProductTemplate.GetExtensionData<IConsumable>()!.Effects.ExecuteAll();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("product_id", item.ProductId);
        data.Add("action_params", actionParams);
    }
}
