using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>A kind of desire, and how far the park meets it.</summary>
/// <param name="threshold">With more than this share of what the shop offers, nobody wishes for more.</param>
/// <param name="shopCategories">Where the shop has what meets it.</param>
public sealed class VOVisitorDesireTemplate(VisitorDesireType desireType, float threshold, params ShopCategory[] shopCategories)
{
    public VisitorDesireType DesireType => desireType;
    public IReadOnlyList<ShopCategory> ShopCategories => shopCategories;
    public float Threshold => threshold;
    public int BuiltItems { get; set; }
    public int AvailableItems { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float BuiltPercentage { get; set; }

    public bool IsMetBy(IShopItem item) => item.Categories.Any(shopCategories.Contains);

    /// <summary>Tells the player what is wished for, and offers him the way to the shop.</summary>
    public void Explain(object sender) => ServiceLocator.GetService<IMessageBus>().Show(new ShowTextMessage(
        sender, desireType.GetExplanation(), Loca.Get("popup_need_general_title"), desireType.GetIconName(),
        [new(Loca.Get("button_to_shop"), _ => ServiceLocator.GetService<IShopManager>().OpenShop(new(shopCategories)))]));
}
