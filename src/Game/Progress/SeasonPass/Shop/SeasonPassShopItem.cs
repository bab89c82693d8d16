/*
 * Shows a product by its first reward, price and limit, and marks it if it is the selected one. A
 * click calls the window's SelectItem by name with the product that SetData has kept, so SetData
 * must come first.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>The card of something in the season's shop.</summary>
public sealed class SeasonPassShopItem : Component
{
    private VOSeasonPassShopProduct product = null!;

    public ActionViewModel RewardViewModel = null!;
    public Text Price = null!, Amount = null!;

    public void SetData(VOSeasonPassShopProduct shown, bool selected)
    {
        product = shown;
        Object.Find<Card>()!.Chosen = selected;
        RewardViewModel.Action = product.Actions.AsRewards().FirstOrDefault();
        Price.Content = StringUtils.FormatNumber(product.Price);
        Amount.Content = product.LimitText;
        // The text is empty for a product without a limit, and then it is hidden.
        Amount.Object.ActiveSelf = Amount.Content != "";
    }

    [Operation]
    public void OnClick() => Object.Call(nameof(SeasonPassShopWindow.SelectItem), product);
}
