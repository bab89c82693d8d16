/*
 * Completes the placing of a building after the base command has created its entity. A building
 * with stored state gets that state back, while a new one with a treasure chest gets its first
 * chest times. Construction then starts unless the stored building was already complete, and the
 * parks that belong to this building are opened. The other overrides supply the statistics to
 * count and the slot ids to send along.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.TreasureChests;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>The player has placed a building. It comes back as he had stored it.</summary>
public sealed class CreateBuildingCommand(IProductTemplate product, BuildingDataProvider building, IUserProduct? userProduct = null)
    : CreateEntityFromInventoryCommand(product, building, userProduct)
{
    private BuildingDataProvider Building => (BuildingDataProvider)Entity;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Null for a building that was not stored before. It then counts as not completed, so
        // construction starts below.
        var before = UserProduct.Info as BuildingUserProductInfo;
        if (before is not null) Restore(before);
        else if (Building.Owner.GetModule<TreasureChestModule>()?.Template is { } chest) BeginChest(chest);
        if (before is not { Completed: true }) Entity.Owner.GetModule<EntityConstructionModule>()?.StartConstruction();
        OpenParkInside();
    }

    protected override Tally[] TalliesOfKind(string park) => Tallies.BuildingBuilt(Building.Template.BuildingType?.TypeString, park);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        // The ids are read from the slots of the created building. A building without such slots
        // sends no key at all, rather than an empty list.
        if (Building.Data.EmployeeSlots is { } staff) data.Add("employee_slot_ids", staff.Select(static slot => slot.Id).ToList());
        if (Building.Data.BreedingSlots is { } nests) data.Add("breeding_slot_ids", nests.Select(static slot => slot.Id).ToList());
    }

    private void BeginChest(VOTreasureChestTemplate chest)
    {
        // Chests of this sort opened so far, over the player's statistics and not just this
        // building. Single throws unless ChestOpened gives exactly one tally.
        var openedEver = (int)ServiceLocator.GetService<IStatistics>().GetStatValue(Tallies.ChestOpened($"{chest.Id}").Single().Key);
        var (last, opened) = ChestTimes.Begin(openedEver, EpochTime.NOW().ToLong());
        (Building.Data.LastTreasureChestOpened, Building.Data.TreasureChestsOpened) = (new(last), opened);
    }

    private void OpenParkInside()
    {
        var parks = ServiceLocator.GetService<IAllParksManager>();
        // Runs at placing, for restored buildings too, and doesn't wait for construction to end.
        // Park types without a house have no identifier that could match.
        foreach (var park in parks.ParkTemplates.Where(park => park.Type.GetParkBuildingIdentifier() == Building.TemplateName))
        {
            parks.MakeParkAvailable($"{park.Id}");
            parks.UnlockPark($"{park.Id}");
        }
    }

    private void Restore(BuildingUserProductInfo before)
    {
        var data = Building.Data;
        data.UpgradeStage = before.UpgradeStage;
        // Comes before the till is set, so that the stored till, with the cap it had, is what
        // remains in the end.
        if (before.Upgrades is { } upgrades) Entity.Owner.GetModule<UpgradeModule>()?.OverrideUpgrades(upgrades);
        // Equal stores lie in one stack, and each needs a till of its own.
        if (before.StoreInfo is { } till) data.StoreInfo = till with { };
        data.TreasureChestsOpened = before.TreasureChestsOpened;
        // The count above is taken over even when it is 0, but a missing time leaves the one that
        // the new building has.
        data.LastTreasureChestOpened = before.LastTreasureChestOpened ?? data.LastTreasureChestOpened;
    }
}
