/*
 * Shows the breeding slots as a list of tiles, with details of the selected one, and starts what a
 * click on a tile asks for. The tiles call BreedingSlotSelected and OnCollectBreeding by name;
 * both store the selection in the breeding manager and redraw through Refresh. Init also redraws
 * on BreedingSlotsChangedMessage, which the slot requests publish after changing a slot.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Breeding.Places;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Slots;

/// <summary>The places of the nursery, and how the pair in the selected one is doing. All that can be done there begins here.</summary>
public sealed class BreedingSlotsWindow : BaseWindow
{
    public const string HintType = "breeding_slots_window_hint";

    private IBreedingManager breeding = null!;

    public SwipeListConfig SlotListConfig = null!;
    public BreedingInfo BreedingInfo = null!;
    public HintViewModel Hint = null!;

    [Operation]
    public void BreedingSlotSelected(VOBreedingSlot slot)
    {
        breeding.SetSelectedBreedingSlot(slot);
        Refresh(slot);
        // What passes these tests is free in the sense of IsFree, and the player goes on to choose
        // an enclosure. Pair includes a requested one, so a slot still waiting for the server's
        // answer isn't offered again.
        if (slot.Locked) breeding.UnlockBreedingSlot(slot);
        else if (slot.Pair is not null) return;
        else if (slot.IsCleaned) breeding.AccelerateCleaning(slot);
        else
            Bus.Publish(new Navigate(
                this, typeof(BreedingEnclosureSelectionWindow),
                mode: WindowMode.ShowOverlay | WindowMode.ShowBalance | WindowMode.StackWindow,
                windowAction: new BreedingEnclosureSelectionWindowAction(slot)));
    }

    [Operation]
    public void OnCollectBreeding(VOBreedingSlot slot)
    {
        breeding.FinishBreeding(slot, goToMenu: true);
        breeding.SetSelectedBreedingSlot(slot);
        Refresh(slot);
    }

    protected override void registerServices()
    {
        base.registerServices();
        breeding = Services.GetService<IBreedingManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BreedingSlotsChangedMessage>(_ => Refresh(BreedingInfo.Slot));
        // Without a stored selection the first slot with a running breeding is taken; if there is
        // none, no tile glows.
        var shown = breeding.GetSelectedBreedingSlot()
            ?? breeding.BreedingSlots.FirstOrDefault(static slot => slot.CurrentBreeding is not null);
        Refresh(shown).JumpToItem(tile => tile.GlowState);
    }

    private SwipeListContentProvider<BreedingSlotViewModel, BreedingSlotDisplayWrapper> Refresh(VOBreedingSlot? selected)
    {
        // Slots are compared by reference, as VOBreedingSlot has no equality of its own. Another
        // object with the same Id wouldn't glow.
        var tiles = breeding.BreedingSlots.Select(slot => new BreedingSlotDisplayWrapper(slot, slot == selected)).ToList();
        if (ModifierProvider.Current.FavoursBreeding) tiles.Insert(0, new(Slot: null));

        // Requested pairs don't count here, so the hint changes once CurrentBreeding is set.
        var anyPair = breeding.BreedingSlots.Any(static slot => slot.CurrentBreeding is not null);
        Hint.Config = new(HintType, Loca.Get($"breeding_slots_window_{(anyPair ? "active" : "no")}_breeding_hint"));
        Hint.Refresh();
        BreedingInfo.Slot = selected;
        return SlotListConfig.Show(
            tiles, static (BreedingSlotViewModel tile, BreedingSlotDisplayWrapper data) => tile.Data = data,
            static tile => tile.Data = null, keepPage: true);
    }
}
