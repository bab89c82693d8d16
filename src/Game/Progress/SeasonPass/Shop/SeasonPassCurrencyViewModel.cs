/*
 * Draws a package as soon as its Package property is set, and hands it on at a click. The click
 * calls BuyCurrencyPackage by name through the scene object, so the card needs no reference to the
 * popup, but the method must keep a parameter of this type.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>The card of a package of the season's points.</summary>
public sealed class SeasonPassCurrencyViewModel : Component
{
    public PriceDisplayConfig PriceDisplay = null!;
    public Image Type = null!;
    public Text TitleText = null!, Amount = null!;
    public Badge BonusText = null!;

    public VOSeasonPassCurrencyPackages Package
    {
        get;
        set
        {
            field = value;
            TitleText.Content = Loca.Get($"{value.ID}_name");
            Type.ShowIcon($"icon_{value.ID}");
            // Only the first reward gives the amount. Without one the text is empty.
            Amount.Content = value.Rewards.AsRewards().FirstOrDefault()?.GetAmountText() ?? "";
            PriceDisplay.Price = value.Price;
            BonusText.Label = $"+{StringUtils.FormatPercent(value.BonusPercent)}";
            BonusText.Object.ActiveSelf = value.BonusPercent > 0;
        }
    } = null!;

    [Operation]
    public void OnBuyPackage() => Object.Call(nameof(BuySeasonPassCurrencyNotification.BuyCurrencyPackage), Package);
}
