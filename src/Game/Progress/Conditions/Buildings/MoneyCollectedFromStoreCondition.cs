using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Buildings;

/// <summary>Counts how often the till of a store or of the ticket office is emptied.</summary>
public class MoneyCollectedFromStoreCondition : StatisticChangedCondition
{
    /// <summary>A till is worth the way when one part in so many is filled.</summary>
    private const int Parts = 5;

    protected override string StatisticField => StatisticTypes.TYPE_MONEY_COLLECTED_FROM_STORE;
    protected override string IconName => "geld_abholen";

    public override string GetTaskText() => Say("collect_money_from_store_text");

    /// <summary>The hospital takes no money.</summary>
    public override void OnClick()
    {
        if (OfferJourney(static park => park.Type != ParkType.Rehab)) return;
        Focus(FirstBuilding(static building => building.StoreInfo is { } store && store.Money >= store.MoneyCap / Parts)
            ?? FirstBuilding(static building => building.TicketOfficeInfo is { } office && office.Money >= office.MaxMoney / Parts)
            // Early on no till is worth the way yet, and the player still wonders where they are.
            ?? FirstBuilding(static building => building.TicketOfficeInfo is not null));
    }

    private static GameEntity? FirstBuilding(Func<VOBuilding, bool> fits) => OwnThings(GameEntityTypeZaz.BUILDINGS)
        .FirstOrDefault(entity => entity.GetModule<BuildingDataProvider>() is { } building && fits(building.Data));
}
