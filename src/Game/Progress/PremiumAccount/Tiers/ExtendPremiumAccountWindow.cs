/*
 * Runs the shop window for premium accounts. Init chooses the header for the state of the account,
 * fills tabs and pages from the same list of tiers and jumps to the most fitting one. Tabs and
 * pages drive each other by their index: OnTierChosen turns the page, and ShowPage marks the tab
 * and renews title and discount. A purchase is passed to the manager, and the message about its
 * success closes the window.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Sells premium accounts: a page for each tier, and what the player already has above them.</summary>
public sealed class ExtendPremiumAccountWindow : BaseWindow<ExtendPremiumAccountWindowAction>
{
    public Text TipText = null!, DiscountText = null!, TimeDiscountPriceText = null!;

    /// <summary>One of them is shown: there is no account, it runs, or it has its last chance.</summary>
    public SceneObject TipRoot = null!, DiscountRoot = null!, TimerRoot = null!;

    public ListConfig TierTabs = null!;
    public SwipeListConfig TierList = null!;

    private IPremiumAccountManager Manager => Services.GetService<IPremiumAccountManager>();
    private IPremiumAccountLevelManager Levels => Manager.GetLevelManager();
    private IPremiumAccount Account => Manager.GetPremiumAccount();

    [Operation]
    public void OnAccountExtended(ExtensionWrapper option) =>
        Manager.ExtendPremiumAccount(option.Template, option.Days, option.UseProduct);

    [Operation]
    public void OnTierChosen(Tab tab)
    {
        // The tab that is switched off calls too, perhaps, but only one that is on turns the page.
        if (tab.On) TierList.DataProvider!.JumpToPage(tab.Object.Index);
    }

    public override void OnCloseClicked()
    {
        // The state is noted before the base class acts, so the follow-up runs only if this very
        // click has closed the window, and not again for one already closed.
        var wasOpen = IsOpen;
        base.OnCloseClicked();
        if (wasOpen && !IsOpen) WindowAction?.OnExtendPremiumAccountWindowClosed();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        TierList.PagesChanged += ShowPage;
    }

    protected override void Init()
    {
        base.Init();
        // Goes the same way as a click on the close button, so that the window action is told
        // after a purchase as well.
        ListenTo<PremiumAccountExtendedMessage>(_ => OnCloseClicked());
        // An expire time takes precedence: the last chance counts only when that is gone and the
        // time limit is still there.
        var (runs, lastChance) = (Account.ExpireTime is not null, Account.ExpireTime is null && Account.ExtendTimeLimit is not null);
        (TipRoot.ActiveSelf, DiscountRoot.ActiveSelf, TimerRoot.ActiveSelf) = (!runs && !lastChance, runs, lastChance);
        if (lastChance) StartTimer(1);
        if (runs)
        {
            DiscountText.Content =
                Loca.Get("window_extend_pma_discount_text", "time", DateUtils.timeSpanString(Account.ExpireTime!.GetRemainingSeconds()));
            TimeDiscountPriceText.Content = StringUtils.FormatNumber(Manager.GetExtensionDiscount());
        }
        TierTabs.Show(Levels.GetTierTemplates(), (Tab tab, IPremiumAccountTierTemplate tier) =>
            (tab.Label, tab.Icon) = (tier.Name, TierLook.KeyOf(Levels.GetOrderForTemplate(tier))));
        // A voucher leads to the first tier with an option that it pays for. Without a voucher, or
        // if no option takes it, the window opens at the highest tier that the player can have.
        var best = Levels.GetTierTemplates()
            .FirstOrDefault(tier => tier.ExtendData.Any(option => option.ProductId == WindowAction?.Voucher)) ?? Levels.GetHighestPossibleTier();
        TierList.Show(Levels.GetTierTemplates(), static (ExtendPremiumAccountViewModel page, IPremiumAccountTierTemplate tier) =>
            page.TierTemplate = tier).JumpToItem(tier => tier == best);
        // Comes after the jump, since it reads the page. It also corrects the discount, which was
        // switched on above for any running account.
        ShowPage();
    }

    protected override void OnTimerTick()
    {
        // The limit is read anew at each tick. Once it is gone, the header is hidden and the timer
        // stops.
        if (Account.ExtendTimeLimit is { } end)
            TipText.Content = Loca.Get("window_extend_pma_tip_last_chance", "time", DateUtils.timeSpanString(end.GetRemainingSeconds()));
        else
        {
            TimerRoot.ActiveSelf = false;
            StopTimer();
        }
    }

    private void ShowPage()
    {
        // The list's page may lie outside the tiers, as it does when there are none; then there is
        // nothing to name.
        if (TierList.Page >= Levels.GetTierTemplates().Count) return;
        var tier = Levels.GetTierTemplates()[TierList.Page];
        var state = Account.ExpireTime is not null ? "extend" : Account.ExtendTimeLimit is not null ? "last_chance" : "activate";
        Frame!.Title = Loca.Get($"window_extend_pma_title_{state}", "tier", tier.Name);
        // Hidden tabs are counted too, so that a tab's place matches the page number.
        foreach (var (place, tab) in TierTabs.Object.FindAllBelow<Tab>(hidden: true).Index()) tab.Set(place == TierList.Page);
        // What is left counts only towards a higher tier, and by whole days.
        if (Account.ExpireTime is not null)
            DiscountRoot.ActiveSelf = Manager.GetExtensionDiscount() > 0
                && Levels.GetOrderForTemplate(Levels.GetCurrentTier()) < Levels.GetOrderForTemplate(tier);
    }
}
