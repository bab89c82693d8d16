/*
 * Shows a row for each level, and below them the state of the account and the offer of the next
 * level. Refresh rebuilds all of it from the premium account manager, once in Init and again after
 * each level-up message. It also remembers the row of the active level, to which LateInit scrolls.
 * The buttons only pass on to the managers, and closing the window leads back to the main window.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>Lists all levels of the premium account, the highest first, and sells the next one.</summary>
public sealed class PremiumAccountLevelWindow : BaseWindow
{
    public ListConfig LevelListConfig = null!;
    public ScrollView Levels = null!;
    public SceneObject InactiveDisclaimer = null!, InactiveButton = null!, ActiveDesc = null!, ActiveButton = null!, InfoButton = null!;
    public Text BuyLevelText = null!;
    public Button BuyLevelButtonText = null!;

    /// <summary>
    /// Set by Refresh and read by LateInit; null if there are no levels.
    /// </summary>
    private SingleLevelViewModel? activeLevelPosition;

    private IPremiumAccountManager Manager => Services.GetService<IPremiumAccountManager>();
    private IPremiumAccountLevelManager LevelManager => Manager.GetLevelManager();
    private int CurrentLevel => Manager.GetPremiumAccount().CurrentLevel;

    [Operation] public void ExtendTime() => Manager.ShowExtensionWindow();

    [Operation] public void BuyLevel() => LevelManager.BuyLevelUp();

    [Operation] public void ShowPmaLevelTip() => Bus.Publish(new ShowTipMessage(this, "tip_pma_areas_new"));

    public override void OnCloseClicked()
    {
        // The main window may appear only if this very click closed the window. Hence the state
        // before and after: a second click, or a close that the base class doesn't carry out,
        // opens nothing.
        var wasOpen = IsOpen;
        base.OnCloseClicked();
        if (wasOpen && !IsOpen) Manager.ShowMainWindow();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<PremiumAccountLevelUpMessage>(_ => Refresh());
        Refresh();
    }

    protected override void LateInit()
    {
        base.LateInit();
        // Scrolls only on opening. A later Refresh rebuilds the rows but leaves the position to
        // the player.
        if (activeLevelPosition is { } row) Levels.Reveal(row.Object.Find<Panel>()!);
    }

    private void Refresh()
    {
        var (xp, active) = (Manager.GetPremiumAccount().CurrentXp, LevelManager.GetActiveLevel());
        // The rows are assigned anew below, so the old one must not linger if none matches.
        activeLevelPosition = null;
        LevelListConfig.Show(
            LevelManager.GetLevelTemplates().OrderByDescending(static level => level.Level),
            (SingleLevelViewModel row, VOLevelTemplate level) =>
            {
                // Each row also gets the need of the level above it, to measure its progress bar.
                // The last level has none and gets 0, which the row takes as the end.
                row.SetData(
                    level, Manager.GetBonusManager().GetBonusesForLevelOnly(level.Level), xp,
                    LevelManager.GetLevelTemplateByLevel(level.Level + 1)?.NeededXp ?? 0, LevelManager.GetOrderForLevel(level.Level),
                    active);
                // Without an active level it is the lowest, which comes last.
                if (level.Level == active || active == 0) activeLevelPosition = row;
            });
        // Both depend on the account alone, not on the level.
        InactiveDisclaimer.ActiveSelf = InactiveButton.ActiveSelf = !Manager.IsAccountEnabled;
        ShowNextLevel();
    }

    private void ShowNextLevel()
    {
        // The player could buy levels of which his tier has nothing.
        var isBeyondTier = LevelManager.IsBeyondTier(CurrentLevel + 1);
        // The next level can still be bought when it is beyond the tier; only the text changes,
        // and the info button appears.
        BuyLevelText.Content = isBeyondTier
            ? Loca.Get("window_pma_level_buy_level_not_enough_text")
            : Loca.Get("window_pma_level_buy_level_text", "level", $"{CurrentLevel + 1}");
        InfoButton.ActiveSelf = isBeyondTier;
        BuyLevelButtonText.Label = Loca.Get("window_pma_level_buy_level_button", "level", $"{CurrentLevel + 1}");
        // Buying takes a running account and a level left to buy. At the last level this also
        // hides the offer, whose texts would name a level that doesn't exist.
        ActiveDesc.ActiveSelf = ActiveButton.ActiveSelf = Manager.IsAccountEnabled && CurrentLevel < LevelManager.GetMaxLevel();
    }
}
