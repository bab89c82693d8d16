using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Buildings.Houses;

/// <summary>Lets the player go from the terrarium, the aquarium or the night house to the park inside, and to his other parks.</summary>
public class TerraBuildingModule(BuildingDataProvider building, IMessageBus bus)
    : ISpecialParkTypeModule, IGameEntityModule, IContextMenuButtonProvider
{
    public GameEntity Owner { get; set; } = null!;

    private static Instance Here => ServiceLocator.GetService<IInstanceManager>().Current;

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        var (parks, unlocks) = (ServiceLocator.GetService<IAllParksManager>(), ServiceLocator.GetService<IUnlockManager>());
        return building.UnderConstruction ? [] :
            from id in parks.UnlockedParks
            join park in parks.ParkTemplates on id equals $"{park.Id}"
            where park.Id != Here.ParkManager.ParkTemplate.Id
            where park.Unlock is not { } feature || unlocks.IsFeatureUnlocked(feature) || SpecialBarkBuildingExists(park.Type)
            select new ContextMenuButtonConfig
            {
                Icon = $"icon_transport_{id}", ToolTip = Loca.Get($"building_transport_context_menu_switch_{id}"),
                ClickDelegate = _ => Enter(park),
            };
    }

    /// <summary>The house of such a park stands here or in another park of the player.</summary>
    public bool SpecialBarkBuildingExists(ParkType type) => type.GetParkBuildingIdentifier() is { } house
        && ServiceLocator.GetService<ParkService>().VoParkHolder.GetAllOtherObjectsOfType<VOBuilding>(Here.ParkManager.ParkTemplate.Type)
            .Concat(Here.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
                .Select(static other => other.GetModule<BuildingDataProvider>()!.Data))
            .Any(other => other.TemplateId == house);

    public void OnSwitchToParkClicked(IParkTemplate park) => bus.Publish(new SwitchToOwnParkMessage(this, parkTemplateId: $"{park.Id}"));

    private void Enter(IParkTemplate park)
    {
        if (!park.Type.IsSpecial() || SpecialBarkBuildingExists(park.Type))
        {
            OnSwitchToParkClicked(park);
            return;
        }

        park.Type.ParkBuildingNotBuild(out var title, out var text);
        bus.Publish<ShowPopupMessage>(new ShowTextMessage(this, text!, title!, "char_advisorcontemplative_medium"));
    }
}
