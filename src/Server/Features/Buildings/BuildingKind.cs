/*
 * Gives buildings their own rules on top of ObjectKind, which does the shared work of creating,
 * moving and removing. CheckPlace decides whether a building may stand somewhere, Begin fills in
 * the state that its type needs, and Remember packs up what Begin restores when the building comes
 * back from the warehouse. Places for staff and pairs are named by SlotId, from the building's id
 * and the position in its row, and the client's templates, the stored slots and FindSlot all
 * depend on that name.
 */
using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Rules.TreasureChests;
using Halvorn.Fennic.Server.Features.Breeding;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Stores;
using Halvorn.Fennic.Server.Features.TicketOffice;
using Halvorn.Fennic.Server.Features.Upgrades;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Buildings;

/// <summary>Places buildings, moves them and stores them with what they have earned.</summary>
internal sealed class BuildingKind(Tables tables, Sites sites, PlayerModifiers modifiers, ParkPurchases parks)
    : ObjectKind<Building, BuildingRow>(tables.Read<BuildingRow>("buildings")), IFeature
{
    private const string TicketOffice = "ticket_office", Store = "store", Nursery = "breeding";
    private const string StaffHouse = "employee", Chest = "treasure_chest";

    /// <summary>
    /// Types missing here can't be removed. Remember relies on it: it keeps neither slots nor the
    /// ticket till, since the types that have them are not in this list.
    /// </summary>
    private static readonly string[] Storable = [Store, "waste_bin", Chest, "npc", "terra", "aqua", "nocta"];

    [Templates("park", "getGamePrototypes", Member = "Buildings")]
    public IEnumerable<object> GetTemplates() => Templates.Select(building => new
    {
        _id = building.Id,
        building.BuildingType,
        Upgrades = UpgradeTemplates.Of(building.Id, building.Upgrades, "money_cap"),
        StoreInfo = building.BuildingType == Store
            ? new { StoreTypes = building.Sells, building.MoneyCap, building.MoneyIncrease, BuyDuration = building.BuySeconds } : null,
        TreasureChestTemplateId = building.TreasureChest,
        ConstructionTime = building.ConstructionSeconds,
        building.WasteCap,
        EmployeeSlots = building.BuildingType != StaffHouse ? null : building.Slots.Select((slot, index) =>
            new { MinLevel = slot.Level, slot.InitiallyUnlocked, SlotId = SlotId(building, index) }),
        BreedingSlots = building.BuildingType != Nursery ? null : building.Slots.Select((slot, index) =>
            new { _id = SlotId(building, index), MinLevel = slot.Level, slot.InitiallyUnlocked, UnlockPrice = slot.Price }),
    });

    /// <param name="employeeSlotIds">The client's names for the places in a staff house.</param>
    /// <param name="breedingSlotIds">The client's names for the places in a nursery.</param>
    [Command]
    public void CreateBuilding(
        Player player, [AsParameters] Placement placement, string[]? employeeSlotIds = null, string[]? breedingSlotIds = null)
    {
        var (building, template, isNew) = Create(player, placement);
        // Begin has given the slots fresh ids, which the client's names now replace in order. Zip
        // stops at the shorter list, so with three slots and two names the third keeps its
        // generated id.
        foreach (var (slot, id) in (building.EmployeeSlots ?? []).Zip(employeeSlotIds ?? [])) slot.Id = id;
        // A nursery holds only its open slots at this point, so the names belong to those and not
        // to all rows of the table.
        foreach (var (slot, id) in (building.BreedingSlots ?? []).Zip(breedingSlotIds ?? [])) slot.Id = id;
        if (isNew) player.Get<PlayerStatistics>().Raise(Tallies.BuildingBuilt(template.BuildingType, player.Park.State.TemplateId));
        parks.OpenWith(player, template.Id);
    }

    [Command]
    public void UpdateBuilding(Player player, [AsParameters] Move move) => Update(player, move);

    [Command]
    public void RemoveBuilding(Player player, Dictionary<string, string> productList)
    {
        // All ids are checked before anything is removed, so one fixed building refuses the whole
        // list.
        foreach (var id in productList.Keys)
            if (!IsStorable(Require(player, id).TemplateId))
                throw new Refusal("This building stays where it is.");
        Remove(player, productList);
    }

    /// <summary>The others stay in the park for good.</summary>
    public bool IsStorable(string template) => Storable.Contains(this[template].BuildingType);

    /// <summary>One of the places for pairs or for staff that it can have; none if it has no such place.</summary>
    public SlotRow? FindSlot(Building building, string slotTemplate)
    {
        var template = this[building.TemplateId];
        return template.Slots.Where((_, index) => SlotId(template, index) == slotTemplate).FirstOrDefault();
    }

    /// <summary>None if it sells nothing.</summary>
    public IStore? AsStore(Building building) =>
        building.StoreInfo is { } till ? new StoreBuilding(building, till, this[building.TemplateId]) : null;

    /// <summary>
    /// The ban on immovable types holds for arrivals and moves alike. The search for a second
    /// feature building is for arrivals only, because a building being moved would find itself in
    /// the park.
    /// </summary>
    protected override void CheckPlace(Park park, Building building, bool arrives)
    {
        var type = this[building.TemplateId].BuildingType;
        if (!PlacementRule.IsMovable(type)) throw new Refusal("This building stays where it is.");
        if (arrives && PlacementRule.IsFeatureBuilding(type) && park.Seen<Building>().Any(other => other.TemplateId == building.TemplateId))
            throw new Refusal("This park has one already.");
        sites.Check(park, [building], PlacementRule.ForBuilding(type), arrives);
    }

    /// <summary>
    /// Sets up the type's state as for a new building first, then lays what the warehouse
    /// remembered over it. The order matters: the other way round, the fresh tills and chest times
    /// would wipe out the remembered ones.
    /// </summary>
    protected override void Begin(Player player, Building building, BuildingRow template, ProductInfo? info, bool isNew)
    {
        switch (template.BuildingType)
        {
            case TicketOffice: building.TicketOfficeInfo = new Till { MaxMoney = template.MoneyCap }; break;
            case Store: building.StoreInfo = new StoreTill { MoneyCap = template.MoneyCap }; break;
            case Chest:
                // The chest's start depends on how many the player has ever opened, not on this
                // building alone. TreasureChest is never null for this type, and Single needs
                // exactly one tally.
                var openedEver = player.Read<PlayerStatistics>()[Tallies.ChestOpened(template.TreasureChest!).Single().Key];
                var (last, opened) = ChestTimes.Begin((int)openedEver, player.Now.ToUnixTimeSeconds());
                (building.LastTreasureChest, building.TreasureChestsOpened) = (DateTimeOffset.FromUnixTimeSeconds(last), opened);
                break;
            case StaffHouse:
                // Staff places are all created, the closed ones as locked, whereas a nursery gets
                // only those open from the start and UnlockBreedingSlot adds the rest.
                building.EmployeeSlots = [.. template.Slots.Select((slot, index) =>
                    new EmployeeSlot { Id = ObjectId.New(), TemplateId = SlotId(template, index), Locked = !slot.InitiallyUnlocked })];
                break;
            case Nursery:
                // Numbered before filtering, so that a slot keeps its position in the row: if the
                // first and third are open, they end in _slot_1 and _slot_3.
                building.BreedingSlots = [.. template.Slots.Index().Where(slot => slot.Item.InitiallyUnlocked).Select(slot =>
                    new BreedingSlot { Id = ObjectId.New(), TemplateId = SlotId(template, slot.Index) })];
                break;
        }
        // Null for a new building or for info of another kind, and then the construction time
        // below applies. A remembered building that is completed stands at once.
        var before = info as BuildingUserProductInfo;
        if (before?.Completed != true && template.ConstructionSeconds > 0)
            building.CompletionTime = player.Now.AddSeconds(
                BuildTimes.Duration(template.ConstructionSeconds, template.BuildingType, modifiers.For(player)));
        if (before is null) return;
        // Copies, for the others of its stack keep theirs.
        (building.UpgradeStage, building.Upgrades) = (before.UpgradeStage, before.Upgrades?.ConvertAll(upgrade => upgrade with { }) ?? []);
        if (before.StoreInfo is { } till) building.StoreInfo = till with { };
        building.TreasureChestsOpened = before.TreasureChestsOpened;
        // A remembered chest without a time keeps the one worked out above.
        building.LastTreasureChest = before.LastTreasureChest ?? building.LastTreasureChest;
        // An upgrade that was running when the building was stored starts its stage over with the
        // full duration; time already spent is not credited.
        if (UpgradeTemplate.Running(building, template.Stages) is var (unfinished, stage))
            unfinished.CompletionTime = player.Now + stage.Duration;
    }

    protected override ProductInfo? Remember(Player player, Building building)
    {
        // A building still under construction leaves no memory, so it waits its whole construction
        // time again when placed.
        if (building.CompletionTime is not null) return null;
        // A fixed end would go on running in the warehouse; Begin sets a new one.
        foreach (var upgrade in building.Upgrades.Where(upgrade => !upgrade.Finished)) upgrade.CompletionTime = null;
        return new BuildingUserProductInfo
        {
            UpgradeStage = building.UpgradeStage,
            Upgrades = building.Upgrades.Count > 0 ? building.Upgrades : null,
            StoreInfo = building.StoreInfo,
            TreasureChestsOpened = building.TreasureChestsOpened,
            LastTreasureChest = building.LastTreasureChest,
        };
    }

    /// <summary>
    /// Positions count from 1, so index 0 of "den" gives "den_slot_1". Inserting a row before
    /// others in the table would shift the names that parks have already stored.
    /// </summary>
    private static string SlotId(BuildingRow building, int index) => $"{building.Id}_slot_{index + 1}";
}
