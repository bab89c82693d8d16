/*
 * Draws the state of the piggy bank and starts its purchase. Refresh writes the whole display from
 * the manager's current values, at each timer tick and after each PiggyBankChangedMessage, so
 * nothing is remembered between two calls.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Rules.PiggyBank;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>Shows how full the piggy bank is, and lets the player open it.</summary>
public sealed class PiggyBankWindow : StoreWindow
{
    private PiggyBankManager manager = null!;

    public ProgressBar Filling = null!;
    public Text Reward = null!, TimeLeft = null!;
    public Button BuyButton = null!;

    [Operation]
    public void OnBuyClicked()
    {
        // Does nothing while the store has no package for the piggy bank.
        if (manager.Package is { } package) Buy(package);
    }

    [Operation]
    public void OnInfoClicked() => Bus.Publish(new ShowTipMessage(this, "tip_piggybank"));

    protected override void registerServices()
    {
        base.registerServices();
        // The cast is needed because the interface lacks Amount, End, Package and IsActive.
        manager = (PiggyBankManager)Services.GetService<IPiggyBankManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<PiggyBankChangedMessage>(_ => Refresh());
    }

    protected override void OnTimerTick() => Refresh();

    protected override void Refresh()
    {
        var reward = manager.GetCurrentReward();
        Filling.UpdateCurrentAndMaxAmount(manager.Amount, (int)Const.Get(Savings.Most));
        Reward.Content = StringUtils.FormatNumber(reward);
        // A bank held by a purchase still counts as active after its end, so the text that it is
        // over waits until the hold is lifted.
        TimeLeft.Content = manager.IsActive
            ? Loca.Get("piggybank_window_time", "time", DateUtils.timeSpanString(manager.End.GetRemainingSeconds()))
            : Loca.Get("piggybank_window_over");
        BuyButton.Label = Loca.Get("piggybank_window_open", "price", manager.Package?.PriceText ?? "");
        // With a reward of 0 there would be nothing to pay for, even if some coins are in it
        // already.
        BuyButton.Interactable = reward > 0 && manager.IsActive && Store.IsAvailable && !IsBusy;
    }
}
