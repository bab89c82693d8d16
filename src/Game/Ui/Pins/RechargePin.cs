using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>A pin that says what a click on it costs. Its data is an <see cref="IPinRechargeProvider"/>.</summary>
public class RechargePin : Pin
{
    public Text PriceLabel = null!;
    public Image PriceCurrency = null!;

    public override void Init()
    {
        base.Init();
        var price = (IPinRechargeProvider?)Config.Data;
        PriceCurrency.ShowIcon(price?.Currency.IconName);
        PriceLabel.Content = price is null ? "" : StringUtils.FormatNumber(price.Price);
    }
}
