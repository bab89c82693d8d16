/*
 * Shows the state of the breeding slots on the nursery and opens their window from a pin or the
 * context menu. UpdateSimulation sets or removes both pins from what the manager's slots say, and
 * CommitPinAction tells by the config which of them was clicked. While the building is under
 * construction there are no pins and no menu button.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Makes a building the nursery: its pins say whether a place is free in it, and whether somebody has been born.</summary>
public sealed class BreedingBuildingModule(BuildingDataProvider building, PinModule pins, IBreedingManager breeding)
    : IGameEntityModule, IPinActionHandler, ISimulationListener, IContextMenuButtonProvider
{
    private readonly PinConfig freePin = new("breeding_pin", PinBaseType.StandardPin) { IconName = Icons.ICON_BREEDING };

    private readonly PinConfig finishedPin = new("breeding_finished_pin", PinBaseType.GreenPin)
        { IconName = Icons.ICON_FINISH, Depth = 2 };

    public GameEntity Owner { get; set; } = null!;

    private static bool IsFinished(VOBreedingSlot slot) => slot.CurrentBreeding is { IsOver: true };

    public void CommitPinAction(PinConfig config)
    {
        // One click finishes all the pairs whose time is over. They are copied to a list first, so
        // the loop doesn't depend on what finishing does to the slots.
        if (config == freePin) breeding.ShowBreedingSlotsWindow();
        else if (config == finishedPin)
            foreach (var slot in breeding.BreedingSlots.Where(IsFinished).ToList()) breeding.FinishBreeding(slot, goToMenu: false);
    }

    public void AdvanceSimulation(ParkState state) { }

    public void UpdateSimulation()
    {
        // In any other state, such as while it is being placed, the pins stay as they were last
        // set.
        if (Owner.CurrentState != GameEntityState.Default) return;
        pins.SetPin(freePin, !building.UnderConstruction && breeding.BreedingSlots.Any(static slot => slot.IsFree));
        pins.SetPin(finishedPin, !building.UnderConstruction && breeding.BreedingSlots.Any(IsFinished));
    }

    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (building.UnderConstruction) yield break;
        yield return new()
        {
            Icon = Icons.ICON_BREEDING, ToolTip = Loca.Get("tt_show_breeding_slots"), ClickDelegate = OnShowBreedingSlotsClicked,
        };
    }

    public void OnShowBreedingSlotsClicked(ContextMenuButton button) => breeding.ShowBreedingSlotsWindow();
}
