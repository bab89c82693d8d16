/*
 * Draws one tile of the breeding slot list and passes clicks on to the window around it. Setting
 * Data runs Refresh, which switches the state objects on or off, fills in the pair or the offer
 * and starts the timer if there is a slot. From then on OnTimerTick keeps countdown, progress bar
 * and collect button current, and runs Refresh again once cleaning has ended. ShowPair and
 * ShowOffer use the breeding manager, so registerServices has to run before such a slot is shown.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Breeding.Bonuses;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Buttons;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Breeding.Slots;

/// <summary>A place of the nursery: free, taken by a pair, being cleaned or still to be bought. Another tile tells of bonuses.</summary>
public sealed class BreedingSlotViewModel : ViewModelBehavior
{
    private IBreedingManager breeding = null!;

    public Card Tile = null!;
    public SceneObject EventState = null!, BreedingState = null!, EmptyState = null!, CleaningState = null!, LockedState = null!;
    public Countdown CleaningTime = null!;
    public ProgressBar BreedingProgress = null!;
    public Text BreedingChance = null!;
    public LevelLockComponent Lock = null!;
    public ProductImage AnimalImage = null!;
    public SceneObject CollectBreeding = null!;

    /// <summary>None leaves its place empty.</summary>
    public BreedingSlotDisplayWrapper? Data
    {
        get;
        // Redraws even if the new value equals the old one, because slots are changed in place and
        // the same slot may have a new state.
        set
        {
            field = value;
            Refresh();
        }
    }

    private VOBreedingSlot? Slot => Data?.Slot;

    [Operation]
    public void OnClick()
    {
        // The window's method is called by name with loose arguments, so the compiler won't notice
        // if its parameters change.
        if (Slot is { } slot) Object.Call(nameof(BreedingSlotsWindow.BreedingSlotSelected), slot);
        else if (Data is not null)
            Bus.Show(new ShowPopupMessage(this, typeof(BreedingBonusInfoNotification), null, new BreedingBonusInfoNotificationData()));
    }

    [Operation]
    public void OnCollect() => Object.Call(nameof(BreedingSlotsWindow.OnCollectBreeding), Slot);

    protected override void registerServices()
    {
        base.registerServices();
        breeding = Services.GetService<IBreedingManager>();
    }

    protected override void OnTimerTick()
    {
        if (Slot is not { } slot) return;
        // It has become clean, or the young are there.
        if (CleaningState.ActiveSelf && !slot.IsCleaned) Refresh();
        CleaningTime.Left = DateUtils.timeSpanString(slot.CleaningTime?.GetRemainingSeconds() ?? 0);
        // A pair that has only been requested isn't over, so it shows the bar and not the collect
        // button.
        var over = slot.CurrentBreeding is { IsOver: true };
        (BreedingProgress.Object.ActiveSelf, CollectBreeding.ActiveSelf) = (!over, over);
        // Without a running breeding there is no time left to show, and the text that ShowPair set
        // for a requested pair stays.
        if (slot.CurrentBreeding?.BreedingTime.GetRemainingSeconds() is not { } left) return;
        // The bar fills as time runs out: with a maximum of 3600 and 900 seconds left it stands at
        // 2700.
        BreedingProgress.CurrentAmount = BreedingProgress.MaxAmount - left;
        BreedingProgress.CustomText = DateUtils.timeSpanString(left);
    }

    private void Refresh()
    {
        // A tile without a slot returns before StartTimer, so the timer of the slot it showed
        // before has to end here.
        StopTimer();
        Tile.Object.ActiveSelf = Data is not null;
        EventState.ActiveSelf = Data is { Slot: null };
        BreedingState.ActiveSelf = Slot?.Pair is not null;
        EmptyState.ActiveSelf = Slot?.IsFree == true;
        CleaningState.ActiveSelf = Slot?.IsCleaned == true;
        LockedState.ActiveSelf = Slot?.Locked == true;
        (Tile.Chosen, Tile.Interactable) = (Data?.GlowState == true, true);
        if (Slot is not { } slot) return;

        if (slot.Pair is { } pair) ShowPair(pair, begun: slot.CurrentBreeding is not null);
        if (slot.Locked) ShowOffer(slot);
        StartTimer(1);
    }

    /// <summary>Parents that have left the park leave no picture.</summary>
    /// <param name="pair">Who is there.</param>
    /// <param name="begun">The server has said how long they take, and how good their chances are.</param>
    private void ShowPair(VOBreedingProcess pair, bool begun)
    {
        // The parent may be missing; the picture is then cleared and the bar gets a maximum of 0.
        var parent = breeding.GetParent(pair);
        AnimalImage.Product = parent?.Product;
        BreedingProgress.CustomText = Loca.Get("breeding_slot_arriving");
        BreedingProgress.UpdateCurrentAndMaxAmount(0, parent?.Template.BreedingDuration ?? 0);
        BreedingChance.Content = begun ? StringUtils.FormatPercent(breeding.GetBreedingChance(pair, includePityCount: true)) : "";
    }

    private void ShowOffer(VOBreedingSlot slot)
    {
        // A slot whose template isn't found counts as level 0.
        var (level, place) = (Services.GetService<IUserLevelProvider>().Level!.Level, breeding.GetTemplate(slot.TemplateId)?.MinLevel ?? 0);
        // With a MinLevel of 10, level 10 gives Unlocked. At level 8 SlotSale decides between
        // Unlockable, which can be clicked, and Locked, which can't.
        var state = level >= place ? LevelLockState.Unlocked
            : new SlotSale(place, Const.Number).IsOpenAt(level) ? LevelLockState.Unlockable : LevelLockState.Locked;
        Lock.Refresh(place, state, breeding.GetSlotPrice(slot));
        Tile.Interactable = state != LevelLockState.Locked;
    }
}
