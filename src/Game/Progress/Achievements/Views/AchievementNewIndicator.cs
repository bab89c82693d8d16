/*
 * Shows on a menu button how many achievements of the current park are almost fulfilled. Watch
 * wraps the headline condition of each active task and runs again when achievements are
 * initialized or a level has news. Refresh only recounts the wrappers, after a change in a
 * condition, the park or the button's lock.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>Counts the achievements of this park that are close to their next level, on the button that it stands in.</summary>
public class AchievementNewIndicator : ViewModelBehavior
{
    private List<ConditionWrapper> watched = [];

    /// <summary>Nothing is shown while it is locked.</summary>
    public UnlockableButton? UnlockableButton => Object.Find<UnlockableButton>();

    public void Refresh()
    {
        // A missing button doesn't count as locked. An achievement without parks has an empty list
        // in its wrapper and so is counted nowhere.
        var count = UnlockableButton is { Unlocked: false } ? 0 : watched.Count(static wrapper =>
            wrapper.Condition.AlmostFulfilled && wrapper.ParkTypes.Contains(BaseParkManager.CurrentParkType));
        // Null instead of "0", so that a count of zero sets no news at all.
        Object.Find<MenuItem>()?.News = count > 0 ? $"{count}" : null;
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<AchievementsInitializedMessage>(_ => Watch());
        ListenTo<AchievementLevelNewsMessage>(_ => Watch());
        // The wrappers cover all parks, so a switch needs only a new count.
        ListenTo<ParkSwitchedMessage>(_ => Refresh());
        UnlockableButton?.OnLockedStateChanged += Refresh;
        // The achievements may have been initialized before this view began to listen.
        Watch();
    }

    protected override void DeInit()
    {
        base.DeInit();
        UnlockableButton?.OnLockedStateChanged -= Refresh;
        watched.ForEach(static wrapper => wrapper.Dispose());
    }

    private void Watch()
    {
        // Old wrappers would otherwise stay subscribed to their conditions and go on calling
        // Refresh.
        watched.ForEach(static wrapper => wrapper.Dispose());
        watched =
        [
            .. Services.GetService<IAchievementManager>().AllActiveAchievements.Where(static task => !task.Template.GoogleOnly)
                .Select(static task => new ConditionWrapper(task.Headline, task.Template.ParkTypes)),
        ];
        // The change of 1 or -1 is ignored: counting afresh leaves no running total that could
        // drift.
        foreach (var wrapper in watched) wrapper.OnAlmostFulfilled += (_, _) => Refresh();
        Refresh();
    }
}
