using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.CurrencyOffers;

/// <summary>The window is to sell the currency of this event.</summary>
public sealed class EventShopWindowAction(IEventTemplate eventTemplate) : BaseWindowAction
{
    public IEventTemplate EventTemplate => eventTemplate;
}
