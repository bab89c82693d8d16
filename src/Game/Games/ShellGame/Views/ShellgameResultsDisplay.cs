/*
 * Presents the shell that the manager holds as selected, with its reward and its reduced offer.
 * Init fills everything in and settles whether the offer is still to be had; a purchase announced
 * later switches the same objects through SetBought. The timer runs on the cooldown, so the window
 * closes when the next cycle begins.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>Shows what was under the chosen cup, and offers what lay beside it for less until the next cycle.</summary>
public sealed class ShellgameResultsDisplay : ShellgameBaseDisplay
{
    private Shell shell = null!;
    private bool bought;

    public ActionViewModel RewardDisplay = null!;
    public ShellgameOfferViewModel ShellgameOfferViewModel = null!;
    public PriceDisplayConfig PriceDisplay = null!;
    public Text BuyOfferText = null!, OfferAlreadyBoughtText = null!;
    public Badge DiscountText = null!;
    public SceneObject ObjectToHideIfNoReward = null!, ObjectToShowIfNoReward = null!;
    public List<SceneObject> ObjectsToHideIfNoOffer { get; } = [];
    public List<SceneObject> ObjectsToShowIfNoOffer { get; } = [];

    [Operation]
    public void BuyOffer() => ShellgameOfferViewModel.Buy();

    protected override void Init()
    {
        // The window shows this view only once a shell is selected: by picking a cup, or by
        // OpenShellgameWindow during a cooldown.
        shell = Game.SelectedShell!;
        ListenTo<ShellgameOfferBoughtMessage>(_ => SetBought(true));
        BuyOfferText.Content = Loca.Get(
            "shellgame_buy_offer", "amount", $"{shell.Offer.GetAmount()}", "item", shell.Offer.GetName(), "price", $"{shell.DiscountedPrice}");
        RewardDisplay.Action = new[] { shell.Reward }.AsRewards().FirstOrDefault();
        ShellgameOfferViewModel.ShowShell(shell);
        DiscountText.Label = Loca.Get("shellgame_discount", "discount", $"{shell.DiscountPercent}");
        PriceDisplay.Price = new VOPrice(shell.DiscountedPrice, Currency.Premium);

        // The present opening is already on record, so one entry means the first time and two or
        // more mean that the reward was given in an earlier cycle.
        var openedBefore = Game.GetOpenedShellsForActiveShellgame().Count(opened => opened.ShellId == shell.ShellId) > 1;
        (ObjectToHideIfNoReward.ActiveSelf, ObjectToShowIfNoReward.ActiveSelf) = (!openedBefore, openedBefore);
        // Only a cup just picked leaves the flag false. Opening the window again in the same cycle
        // shows the reward without its effect.
        if (!openedBefore && !Game.RewardEffectPlayed) (shell.Reward as IVisualizableAction)?.PlayExecuteEffect(default);
        Game.RewardEffectPlayed = true;
        // The offer may have been bought before the window was opened again.
        SetBought(Game.OfferHasBeenBought(shell.ShellId));
        base.Init();
    }

    protected override long GetTimerSeconds() => Game.Cooldown;

    /// <summary>
    /// With 600 seconds of cooldown and 4200 until the last cycle, the text names the 4200. If both
    /// are 600, the next cycle is the last and the other text appears.
    /// </summary>
    protected override void OnTimerTick()
    {
        // After the third shell there is no cycle left in which he could open another.
        if (bought)
            OfferAlreadyBoughtText.Content = Game.Cooldown < Game.TimeUntilLastCycle
                ? Loca.Get("shellgame_offer_already_bought", "time", DateUtils.timeSpanString(Game.TimeUntilLastCycle))
                : Loca.Get("shellgame_last_offer_bought");
        base.OnTimerTick();
    }

    private void SetBought(bool isBought)
    {
        bought = isBought;
        foreach (var thing in ObjectsToHideIfNoOffer) thing.ActiveSelf = !isBought;
        foreach (var thing in ObjectsToShowIfNoOffer) thing.ActiveSelf = isBought;
    }
}
