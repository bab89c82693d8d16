using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Levels;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Items;

/// <summary>When it is registered, the player has bought less than a share of what he may buy of some item.</summary>
public class ShopItemsAvailableCondition : VOCondition
{
    /// <summary>In spite of its name, 1 is the whole.</summary>
    [JsonProperty("built_percent")]
    public float AlreadyBuiltPercentage { get; set; }

    public override string GetTaskText() => Say("task_shop_items_available_text");

    protected override void Init() { }

    protected override long CalcProgress()
    {
        var (shop, level) = (ServiceLocator.GetService<IShopManager>(), ServiceLocator.GetService<IUserLevelProvider>().Level!.Level);
        return shop.GetItems()
            .Any(item => (float)shop.GetBuyAmount(item) / item.GetCurrentBuyLimit(level) < AlreadyBuiltPercentage) ? 1 : 0;
    }
}
