using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Buys an item that brings what its actions do, as often as it is bought.</summary>
public class BuyActionsCommand(ActionShopItem item, int amount, IPrice? price = null) : BuyItemCommand(item, amount, price)
{
    private readonly List<Dictionary<string, object?>> made = [];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        for (var i = 0; i < Amount; i++) made.AddRange(item.Actions.ExecuteAll());
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("action_params", made);
    }
}
