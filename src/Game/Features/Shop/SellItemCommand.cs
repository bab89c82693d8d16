using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Gives the player coins for items that a shop takes back. Each kind of shop adds what he loses.</summary>
/// <param name="item">What is sold.</param>
/// <param name="amount">How many.</param>
/// <param name="userItemId">The stack that they come from.</param>
public class SellItemCommand(IShopItem item, int amount, MongoId userItemId) : AbstractCommand
{
    public override string CommandName => "sellItem";

    protected IShopItem Item => item;
    protected int Amount => amount;
    protected MongoId UserItemId => userItemId;

    protected override void ExecuteCommand()
    {
        var coins = ServiceLocator.GetService<IShopManager>().GetSellPrice(item, userItemId).Amount * amount;
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new BalanceChange(coins));
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.Sold($"{item.Id}", amount));

        Sounds.PlaySound("sell");
        var coin = IconUtils.GetIconForCurrency(Currency.Default);
        Bus.Publish(new EffectMessage(
            this, new CollectEffect(coin, default, BalanceWidget.DEFAULT_DROP_LOCATION, (int)coins, true, "DroppedResourceEffect")));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("shop_type", item.Type);
        data.Add("id", item.Id);
        data.Add("amount", amount);
    }
}
