/*
 * Compares the pin's data with the price shown last on each update, and only when they differ
 * replaces the displays with one from the template for each part.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Shows the parts of a <see cref="VOCompositePrice"/>.</summary>
public class PricePin : Pin
{
    public Template PriceTemplate = null!;

    /// <summary>The group that the prices stand in.</summary>
    public SceneObject Prices = null!;

    private VOCompositePrice? shown;

    protected override void OnUpdate(float seconds)
    {
        var price = Config.Data as VOCompositePrice;
        if (price == shown) return;
        // Data of another type counts as null, which clears the old displays and makes none.
        shown = price;
        foreach (var old in Prices.Children.ToArray()) old.Destroy();
        foreach (var part in price?.Prices ?? [])
        {
            var display = PriceTemplate.Create(Prices).Find<PriceDisplayConfig>()!;
            display.CheckForSufficentBalance = false;
            display.Price = part;
        }
    }
}
