/*
 * Presents one finished level with its trophy, condition and rewards. ProcessData fills the view
 * and makes it closable again, LateInit plays the sound, and Close starts a routine that ends in
 * the base class's Close.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>Hands the player the trophy of a level. Before it closes, the rewards fly off one by one.</summary>
public class AchievementUnlockedNotification : AbstractNotification<AchievementUnlockedNotificationData>
{
    /// <summary>
    /// True from the first Close until the next data. A second click meanwhile must not start the
    /// rewards flying again.
    /// </summary>
    private bool closing;

    public Text AchievementName = null!;
    public Image Trophy = null!;
    public ConditionViewModel Condition = null!;
    public ListConfig? ActionList;

    [Operation]
    public override void Close()
    {
        if (closing || !IsOpen) return;
        closing = true;
        // The base class's Close is handed over, not called here, so the popup stays open during
        // the flight. Without a reward list, the routine gets an empty one.
        StartRoutine(ActionViewModel.FlyOff(ActionList?.Object.FindAllBelow<ActionViewModel>() ?? [], base.Close));
    }

    protected override void LateInit()
    {
        base.LateInit();
        Sounds.PlaySound(Sounds.ACHIEVEMENT_UNLOCKED);
    }

    protected override void ProcessData(AchievementUnlockedNotificationData data)
    {
        (Frame.Title, AchievementName.Content, closing) = (Loca.Get("popup_title_achievement_unlocked"), data.Title!, false);
        Trophy.ShowIcon(AchievementLevelInfo.IconOf(data.Level));
        // The level comes from the data, since the task itself may already be at its next one.
        Condition.SetData(data.Achievement.ConditionsByLevel[data.Level][0], displayAsFinished: true);
        ActionList?.ShowRewards(data.Achievement.Actions[data.Level]);
    }
}
