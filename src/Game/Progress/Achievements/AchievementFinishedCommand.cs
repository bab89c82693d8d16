/*
 * Runs the rewards of one achievement level, collects what the server is to be told, and lets the
 * player know. AddTransferData sends the lists that ExecuteCommand fills, so it has to come after
 * it.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Achievements.Views;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>Gives the rewards of the level that the player has worked on, and tells him.</summary>
public class AchievementFinishedCommand(AchievementTask task, ISoundManager sounds) : ClaimCommand
{
    /// <summary>
    /// Kept from the start, because the task moves on to its next level while this command must go
    /// on speaking of the finished one.
    /// </summary>
    private readonly int level = task.NextAchievementLevel;
    private readonly List<Dictionary<string, object?>> conditionParams = [];
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "finishUserAchievement";

    protected override void ExecuteCommand()
    {
        actionParams = task.Actions[level].ExecuteAll(new() { [GlobalActionParam.Achievement] = task.Template });
        foreach (var condition in task.ConditionsByLevel[level])
        {
            // The parameters are read after the clean-up, so they tell the state that it leaves.
            condition.CleanUp();
            conditionParams.Add(condition.GetParams());
        }

        // Such an achievement gets a sound but no popup; its rewards have been given above all the
        // same.
        if (task.Template.GoogleOnly)
        {
            sounds.PlaySound(Sounds.ACHIEVEMENT_UNLOCKED);
            return;
        }
        Bus.Show(new ShowPopupMessage(
            this, typeof(AchievementUnlockedNotification), [new(Loca.Get("btn_collect_reward"), null)],
            new AchievementUnlockedNotificationData(task, level)));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("achievement_id", task.Template.Id);
        data.Add("action_params", actionParams);
        data.Add("condition_params", conditionParams);
        data.Add("level", level);
    }
}
