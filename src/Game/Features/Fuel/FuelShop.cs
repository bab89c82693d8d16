using Halvorn.Core.Messages;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>The way to the packages of fuel, also for a player who is told that he has too little.</summary>
public sealed class FuelShop
{
    private readonly IMessageBus bus;

    public FuelShop(IMessageBus bus, IPaymentManager payments)
    {
        this.bus = bus;
        payments.Shops.Register(CurrencyShop.Energy, Open);
    }

    public void Open() => bus.Show(new ShowPopupMessage(this, typeof(BuyFuelNotification), null, new BuyFuelNotificationData()));
}
