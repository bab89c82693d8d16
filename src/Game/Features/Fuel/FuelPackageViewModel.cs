/*
 * Fills a card from its package, and hands a click up to the BuyFuelNotification that the card
 * lies in.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>The card of one package of fuel.</summary>
public class FuelPackageViewModel : ViewModelBehavior
{
    public SceneObject Base = null!;
    public PriceDisplayConfig PriceDisplay = null!;
    public Image FuelType = null!;
    public Text FuelAmount = null!, TitleText = null!;

    public FuelPackage? Package
    {
        get;
        set
        {
            field = value;
            // Null hides the card and ends here, so the old texts stay in it unseen until the next
            // package.
            Base.ActiveSelf = value is not null;
            if (value is null) return;

            TitleText.Content = Loca.Get($"{value.Id}_name");
            FuelType.ShowIcon(value.IconName);
            FuelAmount.Content = StringUtils.FormatNumber(value.FuelAmount);
            PriceDisplay.Price = value.Price;
        }
    }

    /// <summary>
    /// Needs a package and a notification above it; a visible card has had its package set.
    /// </summary>
    [Operation]
    public void OnBuyPackage() => Object.FindAbove<BuyFuelNotification>()!.BuyFuelPackage(Package!);
}
