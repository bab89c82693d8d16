using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Offers to pay a price.</summary>
public sealed class PriceNotificationButton(IBasePrice price, Action<IBasePrice> onClick)
    : NotificationButton(StringUtils.FormatNumber(price.Amount), null)
{
    public IBasePrice Price => price;

    protected override void OnClickHandler() => onClick(price);
}
