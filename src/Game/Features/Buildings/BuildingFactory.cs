/*
 * Turns building templates and data into entities with the modules that their type calls for.
 * ModifyData fills in the parts of the data that the template prescribes, CreateDataProvider picks
 * the provider, and AddModules attaches behaviour by type, by whether the park is the player's own
 * and by whether it is the Animal Hospital. The order in AddModules matters: many modules are
 * built from the BuildingDataProvider and the PinModule, so both must be on the entity before
 * them.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Buildings.Houses;
using Halvorn.Fennic.Features.Buildings.Travel;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Npcs.Lounge;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.Stores.Purchases;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Upgrades;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Makes buildings.</summary>
public sealed class BuildingFactory(IMessageBus messageBus, ISoundManager soundManager)
    : GenericFactory<VOBuildingTemplate, VOBuilding>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.Building;

    /// <summary>
    /// Gives the data its starting state from the template. Slots get new ids here, so running it
    /// on a building that already has slots would replace them.
    /// </summary>
    protected override void ModifyData(VOBuildingTemplate template, VOBuilding data)
    {
        base.ModifyData(template, data);
        // TemplateId links each slot to its template, and Locked is the reverse of
        // InitiallyUnlocked: three slots of which the first is unlocked give false, true, true. A
        // template without slots leaves none.
        data.EmployeeSlots = template.EmployeeSlots?.ConvertAll(static slot =>
            new VOEmployeeSlot { Id = MongoId.CreateNew(), Locked = !slot.InitiallyUnlocked, TemplateId = slot.SlotId });
        data.BreedingSlots = template.BreedingSlots?.ConvertAll(static slot =>
            new VOBreedingSlot { Id = MongoId.CreateNew(), Locked = !slot.InitiallyUnlocked, TemplateId = slot.Id });
        // AddTill attaches a StoreModule just where this info exists, so a store without it takes
        // no money.
        if (template.StoreInfo is { } store) data.StoreInfo = new() { MoneyCap = store.MoneyCap };
        // An empty list means that no upgrade has been started yet, while none means that the
        // building has no stages.
        if (template.Upgrades is not null) data.Upgrades = [];
        // The first chest can be opened at once.
        if (!string.IsNullOrEmpty(template.TreasureChestTemplateId)) data.LastTreasureChestOpened = new EpochTime(0L);
    }

    /// <summary>
    /// Houses are tested first, then NPCs. AddModules fetches the result as a BuildingDataProvider
    /// whatever the type, so a new kind of provider has to be found under that type too.
    /// </summary>
    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VOBuildingTemplate template, VOBuilding data) =>
        IsHouse(template) ? new TerraBuildingDataProvider(entity, template, data)
        : template.BuildingType == BuildingType.NPC ? new NPCBuildingDataProvider(entity, template, data)
        : new BuildingDataProvider(entity, template, data);

    protected override void AddModules(GameEntity entity, VOBuildingTemplate template, VOBuilding data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        // Comes before the modules below because construction, tills, bins and others take the
        // PinModule from the entity.
        AddPinModule(entity);
        if (definition.WalkableCells is not null) entity.AddModule(new NavRectsEntityModule(Paths, entity));
        // Patients want their rest: nobody pays to see them, and the advisor doesn't stroll among them but sits in the office.
        var isReception = template.BuildingType == BuildingType.TICKET_OFFICE && BaseParkManager.InRehab;
        // A ticket office with stages gets an UpgradeModule in a usual park, but not in the Animal
        // Hospital, where isReception is true. NPC buildings are left out as well, even if their
        // template has stages.
        if (template.Upgrades is { Count: > 0 } stages && template.BuildingType != BuildingType.NPC && !isReception)
        {
            var building = entity.GetModule<BuildingDataProvider>()!;
            // Stored data may come without a list. It is created on the data itself, so that the
            // module is given the list that the data holds.
            data.Upgrades ??= [];
            entity.AddModule(new UpgradeModule(Stages.OfBuilding, stages, data.Upgrades, building, MessageBus, showUpgradePin: true));
        }
        // A building with a construction time of 0 gets no module for it.
        if (template.ConstructionTime > 0)
            entity.AddModule(new EntityConstructionModule(template, data, "Building", entity.GetModule<PinModule>()!, MessageBus));
        AddTill(entity, template, data);
        if (template.BuildingType == BuildingType.WASTE_BIN && InOwnPark)
            entity.AddModule(new WasteBinModule(entity.GetModule<BuildingDataProvider>()!, Paths, entity.GetModule<PinModule>()!));
        // Breeding is managed for the player, so in another player's park the building stands
        // there without this module.
        if (template.BuildingType == BuildingType.BREEDING && InOwnPark)
            entity.AddModule(new BreedingBuildingModule(
                entity.GetModule<BuildingDataProvider>()!, entity.GetModule<PinModule>()!, ServiceLocator.GetService<IBreedingManager>()));
        // Houses, employee buildings and transport get their modules in whosever park they stand,
        // unlike the types that are tested for InOwnPark.
        if (IsHouse(template)) entity.AddModule(new TerraBuildingModule(entity.GetModule<BuildingDataProvider>()!, MessageBus));
        if (template.BuildingType == BuildingType.EMPLOYEE)
            entity.AddModule(new EmployeeBuildingModule(entity.GetModule<BuildingDataProvider>()!));
        if (template.BuildingType == BuildingType.INFORMATION && InOwnPark)
            entity.AddModule(new InformationBuildingModule(
                entity.GetModule<BuildingDataProvider>()!, MessageBus, ServiceLocator.GetService<IUnlockManager>()));
        if (template.BuildingType == BuildingType.TRANSPORT)
            entity.AddModule(new TransportBuildingModule(entity.GetModule<BuildingDataProvider>()!, MessageBus));
        if (template.BuildingType == BuildingType.NPC && InOwnPark)
            entity.AddModule(new NPCBuildingModule(
                entity.GetModule<BuildingDataProvider>()!, entity.GetModule<PinModule>()!, MessageBus));
        if (template.BuildingType == BuildingType.GUILD && InOwnPark)
            entity.AddModule(new GuildBuildingModule(
                entity.GetModule<BuildingDataProvider>()!, MessageBus, entity.GetModule<PinModule>()!));
        if (template.BuildingType == BuildingType.TREASURE_CHEST && InOwnPark)
            entity.AddModule(new TreasureChestModule(
                entity.GetModule<BuildingDataProvider>()!, ServiceLocator.GetService<ITreasureChestManager>(), entity.GetModule<PinModule>()!));
        // Takes the place of the TicketOfficeModule, which AddTill leaves out in the Animal
        // Hospital.
        if (isReception && InOwnPark) entity.AddModule(new AdvisorModule(MessageBus));
        // The first module that names a menu counts, so those of special buildings come before this one.
        entity.AddModule(new ContextMenuModule(typeof(BuildingContextMenu)));

        // None for a building without a type; both placement rules below are asked with it.
        var type = template.BuildingType?.TypeString;
        entity.AddModule(
            PlacementRule.IsFeatureBuilding(type) ? new ParkEntrancePlacableModule(entity) : new GenericEntityPlacableModule(entity));

        // The ticket office is never moved or sold, and in the Animal Hospital nothing is: the meadow takes up all land there.
        if (!PlacementRule.IsMovable(type) || !InOwnPark || BaseParkManager.InRehab) return;

        // Because of the return above, this point is reached just for movable buildings in the
        // player's own park outside the Animal Hospital. A module that other buildings need as
        // well has to be added before it.
        entity.AddModule(new EntityPlacementModule(rotatable: true, stepSize: 2));
        AddShopModule(entity);
    }

    /// <summary>Only the player's own tills take money.</summary>
    private void AddTill(GameEntity entity, VOBuildingTemplate template, VOBuilding data)
    {
        // Both modules must be there already, so this may not be called before AddPinModule.
        var (building, pins) = (entity.GetModule<BuildingDataProvider>()!, entity.GetModule<PinModule>()!);
        if (template.BuildingType == BuildingType.TICKET_OFFICE)
        {
            // Added in other players' parks and in the Animal Hospital too, while the module that
            // takes the money needs the player's own park, stored office info and a usual park.
            entity.AddModule(new WorldActionSpotProviderModule(Paths, registerToPathManager: true));
            if (InOwnPark && data.TicketOfficeInfo is not null && !BaseParkManager.InRehab)
                entity.AddModule(new TicketOfficeModule(building, pins, MessageBus));
        }
        else if (template.BuildingType == BuildingType.STORE && template.StoreInfo is not null && data.StoreInfo is not null && InOwnPark)
        {
            // Needs StoreInfo in the template and in the data. A store that lacks either also goes
            // without the connection to the path network.
            entity.AddModule(new StoreModule(building, ServiceLocator.GetService<IVisitorPurchaseManager>(), Paths, pins));
            entity.AddModule(new PathNetworkConnectionModule(data, MessageBus, Paths, pins));
        }
    }

    /// <summary>It has a park inside.</summary>
    private static bool IsHouse(VOBuildingTemplate template) =>
        ParkTypeExtensions.SpecialTypes.Any(park => park.GetBuildingType() == template.BuildingType);
}
