using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Offers to pay a price.</summary>
public sealed class PriceNotificationButton(IBasePrice price, Action<IBasePrice> onClick)
    : NotificationButton(StringUtils.FormatNumber(price.Amount), null)
{
    public override Control CreateWidget(bool leads) => new PriceButton
    {
        Icon = price.GetIcon()?.Name ?? "", Amount = Label,
        Affordable = ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(price) == PaymentFailure.None,
    };

    protected override void OnClickHandler() => onClick(price);
}
