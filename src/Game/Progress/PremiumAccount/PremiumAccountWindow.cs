/*
 * Draws the state of the premium account and passes each button on to the manager or to a help
 * tip. Refresh does the whole drawing, and runs on opening and again when the timer finds no
 * current tier. While the account is enabled a timer ticks each second and only rewrites the
 * remaining time. The level shown is the account's own, so a player without a running account
 * still sees what he has reached.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Shows what the player has of his premium account, and leads to all that belongs to it.</summary>
public sealed class PremiumAccountWindow : BaseWindow
{
    private const string DailyBonusIcon = "icon_pma_daily_bonus";

    public Text MembershipTimerText = null!, BonusLabel = null!;
    public Image TierImage = null!;
    public ProgressBar LevelBar = null!;
    public SwipeListConfig BonusList = null!;
    public Button DailyBonusButton = null!;

    /// <summary>What is there only without a running account, or only with one.</summary>
    public List<SceneObject> Inactive { get; } = [];

    /// <inheritdoc cref="Inactive"/>
    public List<SceneObject> Active { get; } = [];

    private IPremiumAccountManager Manager => Services.GetService<IPremiumAccountManager>();
    private IPremiumAccount Account => Manager.GetPremiumAccount();

    [Operation] public void ExtendAccountTime() => Manager.ShowExtensionWindow();

    [Operation] public void ShowLevelOverview() => Manager.GetLevelManager().ShowOverviewWindow();

    [Operation] public void ShowLevelHelp() => Bus.Publish(new ShowTipMessage(this, "tip_pma_level"));

    [Operation] public void ShowBonusHelp() => Bus.Publish(new ShowTipMessage(this, "tip_pma_overview"));

    [Operation] public void ShowStamps() => Manager.ShowStampNotification(0);

    [Operation] public void ShowDailyBonus() => Manager.GetDailyBonusManager().ShowCollectNotification();

    /// <summary>Says why there are no presents.</summary>
    [Operation]
    public void OnDailyBonusInactive()
    {
        // The order matters: a missing account is named before a missing level, and only when both
        // are there does the general reason remain.
        var reason = !Manager.IsAccountEnabled ? "account_inactive"
            : Manager.GetLevelManager().GetActiveLevel() == 0 ? "level_not_reached" : "not_available";
        // The reason is part of both text keys, for example
        // pma_daily_bonus_level_not_reached_title. A new reason needs a text and a title under
        // such keys.
        ShowPopup(Loca.Get($"pma_daily_bonus_{reason}_text"), Loca.Get($"pma_daily_bonus_{reason}_title"), DailyBonusIcon);
    }

    protected override void Init()
    {
        base.Init();
        Refresh();
        // Collecting turns off only the button; the rest of the window doesn't depend on it.
        ListenTo<PremiumDailyBonusCollectedMessage>(_ => ShowDailyBonusWaits(false));
    }

    /// <summary>
    /// While there is a tier, only the timer text changes. Without an expiry time it counts down to
    /// the limit for extending, and with neither it shows 0. Once the tier is gone, Refresh redraws
    /// everything and, with the account no longer enabled, stops the timer.
    /// </summary>
    protected override void OnTimerTick()
    {
        // The last chance has passed, perhaps while he was away from the machine.
        if (Manager.GetLevelManager().GetCurrentTier() is not { } tier) Refresh();
        else
            MembershipTimerText.Content = Loca.Get(
                "window_pma_main_membership_timer_text", "tier", tier.Name,
                "time", DateUtils.timeSpanString((Account.ExpireTime ?? Account.ExtendTimeLimit)?.GetRemainingSeconds() ?? 0));
    }

    private void Refresh()
    {
        var (enabled, level) = (Manager.IsAccountEnabled, Account.CurrentLevel);
        Inactive.ForEach(thing => thing.ActiveSelf = !enabled);
        Active.ForEach(thing => thing.ActiveSelf = enabled);
        // A tick each second serves the remaining time, which only an enabled account has to show
        // here.
        if (enabled) StartTimer(1);
        else StopTimer();
        ShowLevel(level);
        // Lower keys would open less of it.
        BonusLabel.Content = Loca.Get("window_pma_main_bonus_text", "active", enabled ? "" : Loca.Get(
            "window_pma_main_bonus_inactive", "tier", Manager.GetLevelManager().GetTierTemplateByLevel(level)?.Name ?? ""));
        // With a running account the list holds the bonuses in force, otherwise all those up to
        // the reached level, as a view of what an extension would bring back.
        BonusList.Show(
            enabled ? Manager.GetBonusManager().GetActiveBoni() : Manager.GetBonusManager().GetAllBoniUpToLevel(level),
            static (PremiumAccountBonusViewModel row, IPremiumAccountBonus bonus) => row.Bonus = bonus);
        // At level 0 there is no daily bonus to fetch, even if the account says that one is
        // collectable.
        ShowDailyBonusWaits(Account.DailyBonusCollectable && level != 0);
    }

    /// <summary>
    /// The bar shows progress within the level, not the total. If the level starts at 100 XP and
    /// the next at 250, a player with 160 sees 60 of 150.
    /// </summary>
    private void ShowLevel(int level)
    {
        var levels = Manager.GetLevelManager();
        // A level without a template, such as one below the first, starts at 0 XP.
        var start = levels.GetLevelTemplateByLevel(level)?.NeededXp ?? 0;
        // Without a next level it is full.
        if (levels.GetLevelTemplateByLevel(level + 1) is { } next)
            LevelBar.UpdateCurrentAndMaxAmount(Account.CurrentXp - start, next.NeededXp - start);
        else LevelBar.UpdateCurrentAndMaxAmount(1, 1);
        LevelBar.CustomText = $"{level}";
        // Without a current tier the picture falls back to the tier that the reached level belongs
        // to.
        TierImage.ShowKey(levels.GetOrderForTemplate(levels.GetCurrentTier() ?? levels.GetTierTemplateByLevel(level)));
    }

    /// <summary>
    /// Button and wiggle go together, so a button that can't be pressed never draws the eye. The
    /// button's object must carry a Wiggle.
    /// </summary>
    private void ShowDailyBonusWaits(bool waits) =>
        DailyBonusButton.Interactable = DailyBonusButton.Object.Find<Wiggle>()!.Enabled = waits;
}
