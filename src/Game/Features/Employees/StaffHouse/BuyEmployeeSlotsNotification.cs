using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>Lets the player buy places in the staff house, as many as his level and his purse allow.</summary>
public sealed class BuyEmployeeSlotsNotification : AbstractNotification<BuyEmployeeSlotsNotificationData>
{
    private List<VOEmployeeSlot> slotsToUnlock = [];
    private BuildingDataProvider? house;

    public PriceDisplayConfig BaseBuyPrice = null!, TotalBuyPrice = null!;
    public AmountPager AmountPager = null!;

    [Operation]
    public void RefreshTotalBuyPrice() => TotalBuyPrice.Price = new PriceAmount(Data.BasePrice, AmountPager.CurrentAmount);

    [Operation]
    public void Buy()
    {
        if (!IsOpen) return;

        var payments = Services.GetService<IPaymentManager>();
        foreach (var slot in slotsToUnlock.Take(AmountPager.CurrentAmount))
            payments.ExecuteRequest(new BuyEmployeeSlotRequest(house!.Data, slot, Data.BasePrice));
        Bus.Publish(new EmployeesChangedMessage(this));
        Close();
    }

    protected override void ProcessData(BuyEmployeeSlotsNotificationData data)
    {
        house = Services.GetService<IEmployeeManager>().EmployeeBuildingInstance?.GetModule<BuildingDataProvider>();
        slotsToUnlock = BuyEmployeeSlotRequest.OfferedIn(house);
        var affordable = Services.GetService<IBalanceProvider>().GetMaxPossibleBuyAmount(data.BasePrice);
        BaseBuyPrice.Price = data.BasePrice;
        // Who can't pay for one is told so when he buys it, and where there are diamonds.
        AmountPager.Init(1, (int)Math.Max(1, Math.Min(slotsToUnlock.Count, affordable)), 1);
        RefreshTotalBuyPrice();
    }
}
