using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Buys a reward with the currency of its event.</summary>
public sealed class BuyEventRewardCommand(VOEventRewardTemplate reward, int amount, IPrice? price = null)
    : BuyItemCommand(reward, amount, price)
{
    private List<Dictionary<string, object?>> made = [];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        made = reward.Actions.ExecuteAll();
        var bought = ServiceLocator.GetService<IEventManager>().EventShop;
        if (bought.Find(record => record.RewardId == reward.Id.Value) is not { } record)
            bought.Add(record = new() { RewardId = $"{reward.Id}" });
        record.BuyAmount += (uint)Amount;
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("action_params", made);
    }
}
