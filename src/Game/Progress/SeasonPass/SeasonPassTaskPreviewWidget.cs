using Halvorn.Core.Messages;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>Lists over the park what is still to do for the tasks of the season that the player follows, and how many are done.</summary>
public sealed class SeasonPassTaskPreviewWidget : TaskTypePreviewWidget
{
    /// <summary>They go on while it is hidden, since they bring it back.</summary>
    private MessageSubscriptionToken[] tokens = [];

    protected override UnlockableFeature? RequiredUnlockableFeature => UnlockableFeature.SeasonPass;
    protected override TaskType TaskType => TaskType.Seasonpass;

    /// <summary>They stay in the list until the next ones come.</summary>
    protected override int FulfilledTasksCount => Tasks.Count(static task => task.State == TaskState.Redeemed);

    [Operation]
    public void ShowTasks() =>
        Bus.Publish(new Navigate(this, typeof(TaskWindow), windowAction: new TaskWindowAction(null, [TaskType.Seasonpass])));

    protected override void OnAwake()
    {
        base.OnAwake();
        tokens =
        [
            Bus.Subscribe<TasksReceivedMessage>(_ => CheckActivation()),
            Bus.Subscribe<SeasonPassTaskReceivedMessage>(_ => CheckActivation()),
            Bus.Subscribe<SeasonPassTemplateChangedMessage>(_ => CheckActivation()),
            Bus.Subscribe<TaskRedeemedMessage>(_ => CheckActivation()),
        ];
    }

    protected override void Dipose()
    {
        base.Dipose();
        foreach (var token in tokens) token.Dispose();
    }

    protected override void RefreshList()
    {
        base.RefreshList();
        Object.ActiveSelf = HiddenConditionCount + ShownConditionCount > 0;
    }

    protected override bool ShouldHideTask(ITask task) => !task.Follow;

    protected override void UpdateTasks(TaskPreviewConditionViewModel row, ICondition condition) => row.SetPreviewData(
        condition, showClock: true, showConnection: IsJoined(condition), dontShowTimeChallengeBackground: true);
}
