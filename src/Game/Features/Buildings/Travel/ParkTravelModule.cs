/*
 * Gives a building the buttons that take the player to his other parks. GetButtonConfig picks the
 * parks to offer, and a click leads to Enter, which checks once more whether the player may go. A
 * special park needs its house, which SpecialBarkBuildingExists looks for in all his parks. Enter
 * then either publishes the message that switches parks or shows a text saying that the house is
 * missing.
 */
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

namespace Halvorn.Fennic.Features.Buildings.Travel;

/// <summary>The base of buildings from which the player travels to his other parks.</summary>
public abstract class ParkTravelModule(BuildingDataProvider building, IMessageBus bus)
    : IGameEntityModule, IContextMenuButtonProvider, IContextMenuProvider
{
    public GameEntity Owner { get; set; } = null!;

    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(TransportBuildingContextMenu);

    protected IMessageBus Bus => bus;

    /// <summary>
    /// Looked up at each use, so a button clicked later is checked against the park that is current
    /// at that moment.
    /// </summary>
    private static Instance Here => ServiceLocator.GetService<IInstanceManager>().Current;

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        var (parks, unlocks) = (ServiceLocator.GetService<IAllParksManager>(), ServiceLocator.GetService<IUnlockManager>());
        // The join keeps the order of UnlockedParks and drops ids without a template. The current
        // park is left out. A park bound to a feature appears once that feature is unlocked or its
        // house exists, so a special park can have a button while its house is still missing.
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

    /// <summary>
    /// Switches without any check; Enter makes sure of the house before it calls this.
    /// </summary>
    public void OnSwitchToParkClicked(IParkTemplate park) => bus.Publish(SwitchToOwnParkMessage.WithNews(this, $"{park.Id}"));

    private void Enter(IParkTemplate park)
    {
        // Checked at the click, since the button may be there because of the feature alone.
        if (!park.Type.IsSpecial() || SpecialBarkBuildingExists(park.Type))
        {
            OnSwitchToParkClicked(park);
            return;
        }

        // The texts are used as not null, which relies on each special park type having them.
        park.Type.ParkBuildingNotBuild(out var title, out var text);
        bus.Show(new ShowTextMessage(this, text!, title!, "char_advisorcontemplative_medium"));
    }
}
