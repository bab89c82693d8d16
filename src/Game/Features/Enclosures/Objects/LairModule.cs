/*
 * Links a shelter to the breeding in its enclosure, through a menu button and two pins. It keeps
 * no breeding state of its own: each path looks up the slot of the enclosure anew, so it follows
 * the pair that lives there. UpdateSimulation sets or clears the pins, and CommitPinAction answers
 * a click on them. The button hurries a running breeding, or otherwise leads to the choice of a
 * slot. For upgrades, the module writes the stage reached into the data and names the price.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A shelter, without which nobody breeds in an enclosure. It leads to a breeding, and its pin tells how that stands.</summary>
public class LairModule(EnclosureObjectDataProvider lair, PinModule pins)
    : IGameEntityModule, IContextMenuButtonProvider, IContextMenuProvider, ISimulationListener, IPinActionHandler, IUpgradable
{
    private const string AccelerateIcon = "icon_fast_forward";

    /// <summary>
    /// Both pins are kept as fields because CommitPinAction tells them apart by comparing the
    /// clicked one with these.
    /// </summary>
    private readonly PinConfig acceleratePin = new("accelerate_breeding_pin", PinBaseType.AccelerationPin)
        { IconName = AccelerateIcon, Depth = -1, Sorting = PinSorting.High };

    private readonly PinConfig finishedPin = new("breeding_finished_pin", PinBaseType.GreenPin)
        { IconName = "icon_bestaetigen", Depth = 2 };

    public virtual GameEntity Owner { get; set; } = null!;
    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(LairContextMenu);
    public virtual string Id => lair.Id;
    public virtual int UpgradeStage => lair.Data.UpgradeStage;
    public virtual bool UnderConstruction => false;

    /// <summary>
    /// Null while there is no breeding manager; the menu then offers no breeding button.
    /// </summary>
    private static IBreedingManager? Breeding => IBreedingManager.Current;

    /// <summary>The one whose pair lives in its enclosure, if there is any.</summary>
    public VOBreedingSlot? GetCurrentBreedingSlot() => lair.Container?.DataProvider.BreedingSlot;

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (Breeding is not { } manager) yield break;

        // A slot without a current breeding falls through to the second button. The full duration
        // for the first comes from the first animal in the enclosure, or is 0 if none is found.
        yield return GetCurrentBreedingSlot() is { CurrentBreeding: { } running } slot
            ? new()
            {
                Icon = AccelerateIcon, ToolTip = Loca.Get("accelerate_breeding_title"),
                RemainingSeconds = running.BreedingTime.GetRemainingSeconds(), RemainingSecondsNoneNegative = true,
                MaxAmount = lair.Container!.GetContainedModules<AnimalDataProvider>().FirstOrDefault()?.Template.BreedingDuration ?? 0,
                ClickDelegate = _ => Hurry(manager, slot),
            }
            : new()
            {
                Icon = "icon_breeding_orange", ToolTip = Loca.Get("tt_show_breeding_slots"), ClickDelegate = OnShowBreedingSlotsClicked,
            };
    }

    public void OnShowBreedingSlotsClicked(ContextMenuButton button)
    {
        if (Breeding is not { } manager || lair.Container?.DataProvider is not { } enclosure) return;

        // With a free slot the window opens first, and the slot is selected after that. Without
        // one, the player is told why.
        if (manager.BreedingSlots.FirstOrDefault(static slot => slot.IsFree) is { } free)
        {
            manager.ShowBreedingWindow(enclosure, free, fromSelection: false, fromLair: true);
            manager.SetSelectedBreedingSlot(free);
        }
        else
        {
            // Without a nursery there are no places at all.
            var missing = manager.ValidationHelper.IsBreedingPossible();
            // None means that breeding is possible in general, so the lack of a free slot must be
            // the cause. Any other reason is shown as it is.
            manager.ValidationHelper.ShowReasonPopup(
                missing == BreedingImpossibleReason.None ? BreedingImpossibleReason.NoFreeSlots : missing, enclosure, fromLair: true);
        }
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        // Without a breeding both patterns below fail, and both pins go. Otherwise IsOver picks
        // one of them, so they never show together.
        var breeding = GetCurrentBreedingSlot()?.CurrentBreeding;
        acceleratePin.Data = breeding?.BreedingTime;

        // The builders count down on a pin of the same depth, and the two would push each other away with every tick.
        pins.SetPin(acceleratePin, breeding is { IsOver: false } && Owner.GetModule<UpgradeModule>()?.IsUpgrading() != true);
        // Unlike the other pin, this one also shows while the shelter is being upgraded.
        pins.SetPin(finishedPin, breeding is { IsOver: true });
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        // Leaves when there is no slot or no breeding in it. The state is read at the click and
        // has to suit the pin: if the pair has finished but the accelerating pin is still clicked,
        // neither branch runs and nothing is accelerated.
        if (GetCurrentBreedingSlot() is not { CurrentBreeding.IsOver: var over } slot) return;

        if (config == finishedPin && over) Breeding!.FinishBreeding(slot, goToMenu: false);
        else if (config == acceleratePin && !over) Breeding!.AccelerateBreeding(slot);
    }

    /// <summary>
    /// Sets the stage to that of the upgrade instead of counting up by one, so applying the same
    /// upgrade twice does no harm. The upgrade must have its template.
    /// </summary>
    public virtual void ApplyBoni(VOUpgrade upgrade) => lair.Data.UpgradeStage = upgrade.Template!.Stage;

    public virtual void IncreaseUpgradeTypeStatistics() { }

    /// <summary>
    /// A stage without a price stays without one. The reduction comes from the same modifier that
    /// IsUpgradeDiscounted looks at, so the price and the discount mark have to change together.
    /// </summary>
    public virtual IBasePrice? GetUpgradePrice(VOUpgradeTemplate template) =>
        template.GetPrice()?.Less(ModifierProvider.Current.LairUpgrade);

    public virtual bool IsUpgradeDiscounted() => ModifierProvider.Current.LairUpgrade is not null;

    /// <summary>The menu may have been open for longer than the pair took.</summary>
    private static void Hurry(IBreedingManager manager, VOBreedingSlot slot)
    {
        if (slot.CurrentBreeding is { IsOver: true }) manager.FinishBreeding(slot, goToMenu: false);
        else manager.AccelerateBreeding(slot);
    }
}
