using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Shop.ToolTips;

/// <summary>A tooltip about an item of the shop that is no product.</summary>
public sealed class ShopItemToolTipConfig(ShopItemViewModel item, BaseToolTipTrigger? trigger) : IToolTipConfig
{
    public ShopItemViewModel Item => item;
    public BaseToolTipTrigger? Trigger => trigger;
    public string PrefabName => "ShopItemToolTip";
}
