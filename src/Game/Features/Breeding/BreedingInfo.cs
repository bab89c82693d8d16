/*
 * Shows the chance, the remaining time and the fodder buttons for the pair in Slot. Refresh works
 * out the chance and the labels and starts the timer, whose ticks then update the time and the
 * buttons. It runs when Slot is set, in Init and on each BreedingSlotsChangedMessage. Clicks are
 * handed to the breeding manager together with the slot.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Tells how the pair in a slot is doing, and offers what helps it along. Without a pair it is hidden.</summary>
public class BreedingInfo : ViewModelBehavior
{
    /// <summary>
    /// Filled in registerServices and again in Refresh, so setting Slot works even before the
    /// services are registered.
    /// </summary>
    private IBreedingManager? breeding;

    public ProgressBar ChanceProgress = null!;
    public Text _pmaChance = null!, _guildChance = null!, _parkChance = null!;
    public Text RemainingTime = null!, DescriptionText = null!;
    public Button FinishButton = null!, DefaultFodderButton = null!, PremiumFodderButton = null!;
    public SceneObject SaleDefaultFodder = null!, SalePremiumFodder = null!;

    public VOBreedingSlot? Slot
    {
        get;
        set
        {
            // Stored before Refresh, which reads the pair through this property.
            field = value;
            Refresh();
        }
    }

    private VOBreedingProcess? Pair => Slot?.CurrentBreeding;

    [Operation]
    public void UseDefaultFodder() => breeding?.UseDefaultFodder(Slot!);

    [Operation]
    public void UsePremiumFodder() => breeding?.UsePremiumFodder(Slot!);

    [Operation]
    public void AccelerateBreeding()
    {
        // The button disappears on a tick, so a click can still arrive after the time is over.
        // Such a pair has nothing left to speed up.
        if (Pair is { IsOver: false }) breeding?.AccelerateBreeding(Slot!);
    }

    protected override void registerServices()
    {
        base.registerServices();
        breeding = IBreedingManager.Current;
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BreedingSlotsChangedMessage>(_ => Refresh());
        Refresh();
    }

    protected override void OnTimerTick()
    {
        if (Pair is not { } pair || breeding is null) return;
        // At a chance of 100, pity included, both fodders are switched off. Below that the default
        // one can be given once, the premium one repeatedly.
        var (left, hungry) = (pair.BreedingTime.GetRemainingSeconds(), breeding.GetBreedingChance(pair, includePityCount: true) < 100);
        RemainingTime.Content = pair.IsOver ? "" : DateUtils.timeSpanString(left);
        DefaultFodderButton.Interactable = hungry && !pair.IsOver && !pair.DefaultFodderUsed;
        PremiumFodderButton.Interactable = hungry && !pair.IsOver;
        FinishButton.Object.ActiveSelf = !pair.IsOver;
        DescriptionText.Content = Loca.Get(pair.IsOver ? "breeding_finished_text" : "breeding_running_text");
    }

    private void Refresh()
    {
        Object.ActiveSelf = Pair is not null;
        if (Pair is not { } pair || IBreedingManager.Current is not { } manager) return;

        breeding = manager;
        var chance = manager.GetBreedingChanceWithAllBoni(pair);
        // The bar shows what is left of the chance when they stand beside it.
        var beside = chance.Premium + chance.Guild + chance.Park;
        // A total of 45 with 5 premium, 3 guild and 2 park leaves 35 on the bar, with the three
        // parts beside it. If the parts make up the whole total, they are hidden and the bar shows
        // it undivided, rather than 0.
        var split = beside < chance.Total;
        ShowPart(_pmaChance, split ? chance.Premium : 0);
        ShowPart(_guildChance, split ? chance.Guild : 0);
        ShowPart(_parkChance, split ? chance.Park : 0);
        var shown = split ? chance.Total - beside : chance.Total;
        ChanceProgress.CustomText = Loca.Get("breeding_chance_progress", "chance", $"{shown}");
        ChanceProgress.UpdateCurrentAndMaxAmount(shown, 100);

        DefaultFodderButton.Label = Loca.Get("btn_default_fodder", "factor", Gain(Fodder.NormalFactor));
        PremiumFodderButton.Label = Loca.Get("btn_premium_fodder", "factor", Gain(Fodder.FineFactor));
        SaleDefaultFodder.ActiveSelf = SalePremiumFodder.ActiveSelf = ModifierProvider.Current.BreedingFodder is not null;
        StartTimer(1);
        // The first tick is done at once, or the time and the buttons would show the previous pair
        // until the timer fires.
        OnTimerTick();

        // What the fodder adds to the base chance alone: a base of 20 and a factor of 1.5 give 30
        // - 20 = 10.
        string Gain(string factor) => $"{chance.Base * Const.Get(factor) - chance.Base}";
    }

    private static void ShowPart(Text text, int points) =>
        (text.Object.ActiveSelf, text.Content) = (points > 0, $"(+{StringUtils.FormatPercent(points)})");
}
