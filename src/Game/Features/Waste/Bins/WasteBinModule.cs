/*
 * Keeps a bin's fill level in the building's data and shows it through a pin and a context menu
 * button. Visitors and cleaners reach the bin through the spots made by CreateActionSpot, and
 * their commands write to CurrentWaste. The player's click on pin or button ends in CollectWaste,
 * which runs CollectWasteBinCommand. The pin is governed from two places: the CurrentWaste setter
 * and UpdateSimulation.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Waste;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Waste.Bins;

/// <summary>Lets a building of the player take the visitors' litter until it is full, and lets him empty it.</summary>
public class WasteBinModule(BuildingDataProvider dataProvider, PathManager pathManager, PinModule pinModule)
    : ActionSpotProviderModule(pathManager), IPinActionHandler, ISimulationListener, IBin, IContextMenuProvider,
        IContextMenuButtonProvider
{
    private const float ButtonPriority = 3;

    private readonly PinConfig binPin = new("waste_bin_pin", PinBaseType.WastePin) { IconName = "icon_level", Sorting = PinSorting.High };

    public string Id => dataProvider.Id;

    /// <summary>In pieces.</summary>
    public int CurrentWaste
    {
        get => dataProvider.Data.CurrentWaste;
        set
        {
            dataProvider.Data.CurrentWaste = value;
            // A bin that has just become full shows its pin at once, without waiting for
            // UpdateSimulation. The test for more than zero keeps the pin off an empty bin whose
            // cap is 0.
            if (value > 0 && value == WasteCap) pinModule.ShowPin(binPin);
            else pinModule.HidePin(binPin);
        }
    }

    public int WasteCap => dataProvider.Template.WasteCap;
    /// <summary>
    /// With a cap of 0 this is never true, so such a bin takes nothing.
    /// </summary>
    public bool HasSpace => CurrentWaste < WasteCap;

    /// <summary>It is at least half full.</summary>
    public bool WorthEmptying => CurrentWaste > 0 && CurrentWaste * 2 >= WasteCap;

    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(BuildingContextMenu);

    public void CollectWaste()
    {
        // An empty bin gives neither sound nor command, and so no reward. The button can be
        // clicked at any fill level, which makes this test necessary.
        if (CurrentWaste <= 0) return;

        ServiceLocator.GetService<ISoundManager>().PlaySound(Sounds.COLLECT_XP);
        new CollectWasteBinCommand(this).Execute();
    }

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig() =>
    [
        new()
        {
            Icon = Icons.WASTE, ToolTip = Loca.Get("empty_waste_bin"), Priority = ButtonPriority,
            CurrentAmount = CurrentWaste, MaxAmount = WasteCap, ClickDelegate = _ => CollectWaste(),
        },
    ];

    public virtual void CommitPinAction(PinConfig config)
    {
        // The config tells which pin was clicked; any but the bin's own is ignored.
        if (config == binPin) CollectWaste();
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        // From half full on the pin is shown. With a cap of 5 that begins at 3 pieces, since 2 * 2
        // is less than 5 and 3 * 2 is not.
        if (WorthEmptying) pinModule.ShowPin(binPin);
    }

    protected override IActionSpot CreateActionSpot(Cell cell) => new WasteBinActionSpot(cell, this, Owner.Spatial.Cell.ToWorldPos());
}
