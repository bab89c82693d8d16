/*
 * Shows how far the player is along the season's levels, with the rows of rewards and the ways to
 * buy levels and rows or reach the quiz, shop and tasks. Init settles a season that has ended,
 * then subscribes and draws. LateInit scrolls to the player's level, and each timer tick renews
 * the two offers. Refresh redraws rows and progress after new experience or a purchase. It pairs
 * Tiers and LastRewards by position, so both lists must be filled in the same order before Init.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Progress.SeasonPass.Quiz;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.SeasonPass.Track;

/// <summary>The track of the season: its levels with their rewards, and the ways to get on faster.</summary>
public sealed class SeasonPassWindow : CountdownWindow<BaseWindowAction>
{
    /// <summary>How many levels are seen at once.</summary>
    private const int RewardsPerPage = 10;

    public ScrollView Rewards = null!;
    public ListConfig Levels = null!;
    public ProgressBar ProgressBarOuter = null!, ProgressBarInner = null!;
    public Element BuyLevelButton = null!;
    public PriceDisplayConfig LevelPrice = null!, FullPrice = null!;
    public SceneObject FullPass = null!;
    public Panel Separator = null!;
    public Button PremiumBuyButton = null!, VipBuyButton = null!, TaskButton = null!;

    /// <summary>The rows, and the reward of the last level at the end of each.</summary>
    public List<SeasonPassViewModel> Tiers { get; } = [];

    /// <inheritdoc cref="Tiers"/>
    public List<SeasonPassRewardViewModel> LastRewards { get; } = [];

    protected override EpochTime? Deadline => Season.UserData.ExpireStandard;

    private ISeasonPassManager Season => Services.GetService<ISeasonPassManager>();
    private int Level => Season.UserData.CurrentLevel;
    /// <summary>
    /// At least 1, also without a season or with no levels in it, so the sums below needn't treat
    /// that apart.
    /// </summary>
    private int LastLevel => Math.Max(1, Season.SeasonPassTemplate?.Levels.Count ?? 1);

    [Operation]
    public void BuySeasonPassLevel() => Season.BuySeasonPassLevel();

    [Operation]
    public void BuyFullSeasonPass() => Season.BuyFullSeasonPass();

    [Operation]
    public void OpenBuySeasonPassWindowPremium() => Store.OpenSeasonPassPaymentWindow(SeasonPassType.Premium);

    [Operation]
    public void OpenBuySeasonPassWindowVip() => Store.OpenSeasonPassPaymentWindow(SeasonPassType.Vip);

    [Operation]
    public void OpenSeasonPassQuizWindow() => Bus.Publish(new Navigate(this, typeof(SeasonPassQuizWindow)));

    [Operation]
    public void OpenSeasonPassShopWindow() => Bus.Publish(new Navigate(this, typeof(SeasonPassShopWindow)));

    [Operation]
    public void OpenQuestWindow() =>
        Bus.Publish(new Navigate(this, typeof(TaskWindow), windowAction: new TaskWindowAction(null, [TaskType.Seasonpass])));

    /// <summary>It fades where the last reward follows on those before it.</summary>
    [Operation]
    public void UpdateSeparator() => Separator.Alpha = Math.Clamp((1 - Rewards.Share.X) * RewardsPerPage, 0, 1);

    protected override void Init()
    {
        // The last season may have ended a moment ago.
        if (Season.CheckForNewSeason()) Season.CollectRemainingSeasonPassRewardsAndStartNewSeason();
        // After the check for a new season, so that everything drawn from here on reads the one
        // that now runs.
        base.Init();
        ListenTo<ShowTipMessage>(_ => ShowSparkles(false));
        ListenTo<CloseLastTipMessage>(_ => ShowSparkles(true));
        ListenTo<SeasonPassXpChangedMessage>(_ => Refresh());
        ListenTo<SeasonPassBoughtMessage>(_ => Refresh());
        ListenTo<SeasonPassTaskReceivedMessage>(_ => UpdateTaskButton());
        // The listeners tell only of later changes, so the first state is drawn here.
        Refresh();
        UpdateTaskButton();
        ShowSparkles(true);
        AppearInTurn(Tiers.Select(static row => row.Object));
        foreach (var name in (string[])["season_pass_general", "season_pass_enclosure"])
            Services.GetService<IStatistics>().Raise(Tallies.WindowOpened(name));
    }

    /// <summary>Only now the rows have their places.</summary>
    protected override void LateInit()
    {
        base.LateInit();
        ScrollToLevel();
        Services.GetService<ITaskManager>().FetchRewards(TaskType.Seasonpass);
    }

    /// <summary>Purchases come and go, and the store may still be opening.</summary>
    protected override void OnTimerTick()
    {
        base.OnTimerTick();
        Offer(PremiumBuyButton, SeasonPassType.Premium);
        Offer(VipBuyButton, SeasonPassType.Vip);
    }

    private static VevAravivaZazozed Store => PublisherServices.GetService<VevAravivaZazozed>();

    private void Refresh()
    {
        // Zip stops at the end of the shorter list, so a row without a partner in LastRewards
        // wouldn't be refreshed.
        foreach (var (row, last) in Tiers.Zip(LastRewards))
        {
            row.Refresh(Season);
            if (Season.GetLastRewardOfType(row.Tier) is { } reward) last.SetData(reward);
        }
        ShowProgress();
        FullPass.ActiveSelf = Level < LastLevel;
        // The price covers all levels that are still missing: at level 12 of 30 it is for 18. At
        // the last level nothing is left to buy and the offer is hidden.
        if (Level < LastLevel) FullPrice.Price = Season.GetLevelPrice(LastLevel - Level);
    }

    /// <summary>The inner bar leads from the middle of the first level to the edge of the last but one, which is the last on it.</summary>
    private void ShowProgress()
    {
        // The badges run from 1 to the last level but one. With a single level the range is empty.
        Levels.Show(Enumerable.Range(1, LastLevel - 1), (Badge badge, int level) =>
            (badge.Count, badge.Style) = (level, level <= Level ? Theme.Tones.Purple : Theme.Tones.Cream));
        // Both are counted from level 1. At level 5 with 0.4 of its experience the way is 4.4, and
        // with 30 levels the whole is 29. MathF.Max keeps the whole above zero for a season of one
        // level.
        var (way, whole) = (Level - 1 + Season.GetXpPercentForCurrentLevel(), MathF.Max(1, LastLevel - 1));
        // Half a level shorter than the outer bar: of 30 levels it covers 28.5 and then stays full
        // while the outer one goes on to 29.
        ProgressBarInner.UpdateCurrentAndMaxAmount(MathF.Min(way, whole - 0.5f), whole - 0.5f);
        ProgressBarOuter.UpdateCurrentAndMaxAmount(MathF.Min(way, whole), whole);
        ProgressBarOuter.CustomText = Loca.Get("season_pass_level", "level", $"{Level}", "last", $"{LastLevel}");

        // It hangs between the level that is reached and the next one.
        BuyLevelButton.Object.ActiveSelf = Level < LastLevel - 1;
        // Equal anchors make a single point, as a share of the width: level 5 of 30 lies at 5/29,
        // about 0.17. The whole is a float, so the division keeps its fraction, and while the
        // button shows the share stays below 1.
        BuyLevelButton.AnchorMin = BuyLevelButton.AnchorMax = new(Level / whole, 0);
        LevelPrice.Price = Season.GetLevelPrice(1);
    }

    private void ScrollToLevel()
    {
        // The layout comes first, so that the share is set on rows that have their width.
        Rewards.LayoutNow();
        // Brings the player's level to about the middle of a page. With 30 levels, level 15 gives
        // (15 - 5) / 20 = 0.5, levels up to 5 give 0, and those from 25 on give 1. Math.Max
        // prevents a division by zero or a negative divisor when all levels fit on one page.
        Rewards.Share = new(Math.Clamp((Level - RewardsPerPage / 2f) / Math.Max(1, LastLevel - RewardsPerPage), 0, 1), 1);
        // The separator is solid for most of the way and fades over the last tenth: a share of 0.5
        // gives 5, clamped to 1, while 0.95 gives 0.5.
        UpdateSeparator();
    }

    /// <summary>They would draw the eye away from a tip.</summary>
    private void ShowSparkles(bool shown)
    {
        foreach (var sparkles in Object.FindAllBelow<Sparkles>(hidden: true)) sparkles.Alpha = shown ? 1 : 0;
    }

    /// <summary>
    /// The button can be clicked only if at least one task of the season is there, whatever its
    /// state.
    /// </summary>
    private void UpdateTaskButton() =>
        TaskButton.Interactable = Services.GetService<ITaskManager>().GetTasks().Any(static task => task.TaskType == TaskType.Seasonpass);

    private void Offer(Button button, SeasonPassType tier)
    {
        var package = Season.GetPackage(tier);
        // Hidden without a package, or when the row isn't for sale.
        button.Object.ActiveSelf = package is not null && Season.IsForSale(tier);
        if (package is null) return;
        // While the store isn't available the button may show its price but can't be clicked. A
        // later tick enables it.
        button.Interactable = Store.IsAvailable;
        button.Label = package.PriceText;
    }
}
