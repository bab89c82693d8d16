using Halvorn.Fennic.Features.Upgrades;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Lets the till of a store or a ticket office grow with its upgrades.</summary>
public sealed class TillCapModule(VOBuilding building) : IUpgradeBonusHandler
{
    public void ApplyBonus(VOUpgradeBonusTemplate bonus)
    {
        building.StoreInfo?.MoneyCap += bonus.AddedMoneyCap;
        building.TicketOfficeInfo?.MaxMoney += bonus.AddedMoneyCap;
    }
}
