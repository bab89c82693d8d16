/*
 * Fills a swipe list with the active achievements of the current park and refills it on level
 * news. On opening it also sets the platform button and the hint, and announces the visit. A focus
 * message closes it, so that the park can be seen.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Achievements.Platform;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>Lists the achievements of the park on screen, those first that are furthest on.</summary>
public class AchievementWindow : BaseWindow
{
    /// <summary>
    /// Serves both as the hint's type and as the key of its text.
    /// </summary>
    private const string HintType = "hint_achievement_window";

    public SwipeListConfig SwipeListConfig = null!;
    public HintViewModel Hint = null!;
    public SceneObject GooglePlayButton = null!;

    private IMobilePlatformManager Platform => Services.GetService<IMobilePlatformManager>();

    [Operation]
    public void OnShowPlatformAchievements() => Platform.ShowAchievementsUI();

    protected override void Init()
    {
        base.Init();
        Fill(keepPage: false);
        // Read once on opening; a change made while the window is open doesn't show on the button.
        GooglePlayButton.ActiveSelf = Platform.SuccessfullyInitialized;
        Hint.Config = new(HintType, Loca.Get(HintType));
        Hint.Refresh();
        // Published before the window listens to this same message, as its own visit could
        // otherwise fill the list again.
        Bus.Publish(new AchievementLevelNewsMessage(this, AchievementLevelNewsMessage.NewsType.Visited));
        // Visitors come and staff work while it is open.
        ListenTo<AchievementLevelNewsMessage>(_ => Fill(keepPage: true));
        // A click on a condition may lead to something in the park.
        ListenTo<FocusMessage>(_ => OnCloseClicked());
    }

    /// <summary>
    /// Measures against nine tenths of the target: 45 of 100 gives 45 / 90 = 0.5, and 90 already
    /// gives 1. A target of 1 is used whole, because its nine tenths would be cut to 0.
    /// </summary>
    private static float Advancement(AchievementTask task) =>
        task.Headline.Progress / (float)(task.Headline.Target is var target && target < 2 ? target : (long)(target * 0.9));

    /// <summary>
    /// A row that is no longer needed gets null, which switches its occupied state off. Refills
    /// keep the page, so news doesn't throw the player back while he reads.
    /// </summary>
    private void Fill(bool keepPage) => SwipeListConfig.Show(
        Services.GetService<IAchievementManager>().AllActiveAchievements
            .Where(static task => task.Template.IsShownIn(BaseParkManager.CurrentParkType)).OrderByDescending(Advancement),
        static (UserAchievementViewModel row, AchievementTask task) => row.Achievement = task, static row => row.Achievement = null,
        keepPage: keepPage);
}
