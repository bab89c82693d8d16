/*
 * Shows one option of a tier and passes clicks on. Setting ExtendOption runs Refresh, which hides
 * the row without an option and otherwise combines the wrapper, made for this player, with the
 * tier's own entry for that number of days. The entry supplies stamps and discounts, the wrapper
 * says how it is paid and what it means for the present tier.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>A number of days of a tier, with its price. What can't be bought says why.</summary>
public sealed class PremiumAccountTierTemplateViewModel : ViewModelBehavior
{
    public Text DaysText = null!, StampAmount = null!;
    public Badge DiscountText = null!;
    public PriceDisplayConfig ButtonPrice = null!;
    public Button ProductButton = null!;
    public SceneObject Lock = null!, BestPrice = null!, StampImage = null!;

    /// <summary>Without one, it is hidden.</summary>
    public ExtensionWrapper? ExtendOption
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private IPremiumAccountManager Manager => Services.GetService<IPremiumAccountManager>();

    /// <summary>
    /// The handler is found by its name, here the window's OnAccountExtended, so renaming that one
    /// must be matched in this string.
    /// </summary>
    [Operation] public void OnClick() => Object.Call("OnAccountExtended", ExtendOption);

    [Operation] public void ShowStampWindow() => Manager.ShowStampNotification(0);

    [Operation]
    public void OnInactiveClick()
    {
        // A click on a locked option is explained by the missing level, one on a lower tier by the
        // downgrade, which goes first.
        var reason = ExtendOption!.IsDowngrade ? "popup_downgrade_pma_tier" : "popup_pma_tier_not_reached";
        ShowPopup(Loca.Get($"{reason}_text"), Loca.Get($"{reason}_title"), Icons.ATTENTION);
    }

    private void Refresh()
    {
        Object.ActiveSelf = ExtendOption is not null;
        if (ExtendOption is not { } option) return;

        var isReached = Manager.GetLevelManager().IsTierReached(option.Template.Id);
        var entry = ExtendPremiumAccountRequest.OptionOf(option.Template, option.Days);
        Lock.ActiveSelf = !isReached;
        // A lower tier can't be bought although it has been reached, and it shows no lock.
        ButtonPrice.Object.Find<Control>()!.Interactable = ProductButton.Interactable = isReached && !option.IsDowngrade;
        ButtonPrice.Price = option.UseProduct ? null : Manager.GetBalancePriceForOption(option.Template, option.Days);
        ProductButton.Object.ActiveSelf = option.UseProduct;
        DaysText.Content = Loca.Count("pma_tier_template_days", option.Days + option.ExtraDays);
        // The last entry counts as the best price, so the order of the options in the data
        // matters.
        BestPrice.ActiveSelf = entry == option.Template.ExtendData[^1];
        // Stamps are promised only to those who extend or move up, not with a first account.
        StampImage.ActiveSelf = entry.Stamps > 0 && (option.IsExtension || option.IsUpgrade);
        StampAmount.Content = $"{entry.Stamps}x";
        // The term decides which discount applies, not the option, so an upgrade from an
        // extendable account shows the extension discount too.
        var discount = Manager.GetPremiumAccount().Term.CanBeExtended ? entry.ExtensionDiscount : entry.Discount;
        DiscountText.Label = $"-{StringUtils.FormatPercent(discount)}";
        DiscountText.Object.ActiveSelf = discount > 0;
    }
}
