/*
 * Draws one package of the diamond shop and passes a click to the window above it. Show fills the
 * whole card and has to come first, because the other methods use the package that it keeps.
 * ShowTerms renews only the button, so it can be called often without building the rewards again.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Economy.PremiumShop;

/// <summary>A package in the diamond shop: what is in it, what it costs, and when the player can have it.</summary>
public sealed class PremiumPackageView : ViewModelBehavior
{
    private ZazPaymentPackage package = null!;

    public Text Name = null!;
    public Image Icon = null!;
    public ListConfig Rewards = null!;
    public Button BuyButton = null!;

    public void Show(ZazPaymentPackage shown, bool busy)
    {
        package = shown;
        Name.Content = package.Name;
        Icon.ShowIcon(package.Icon);
        // The diamonds are a number of the package and not among its actions, so an action is made
        // to show them first. An amount of 0 adds none.
        IEnumerable<IAction> diamonds =
            package.Amount > 0 ? [new GrantBalanceAction { Currency = Currency.Premium, Amount = package.Amount }] : [];
        Rewards.ShowRewards(diamonds.Concat(package.Actions));
        ShowTerms(busy);
    }

    /// <param name="busy">Another purchase is under way.</param>
    public void ShowTerms(bool busy)
    {
        // No NextTime counts as no wait. With 90 seconds left the button is locked and shows the
        // time; at 0 it shows the price.
        var wait = package.NextTime?.GetRemainingSeconds() ?? 0;
        BuyButton.Interactable = !busy && wait == 0;
        BuyButton.Label = wait == 0 ? package.PriceText : Loca.Get("premium_shop_wait", "time", DateUtils.timeSpanString(wait));
    }

    [Operation]
    public void OnBuyClicked() => Object.FindAbove<PremiumShopWindow>()!.Buy(package);
}
