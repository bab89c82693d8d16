using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Progress.Tasks.Hud;

/// <summary>Counts the plain tasks whose rewards wait, on the button that it stands in.</summary>
public sealed class TaskHighlightWidget : ViewModelBehavior
{
    public Badge FinishedQuestIndicator = null!;
    public SceneObject Effect = null!;

    protected override void Init()
    {
        base.Init();
        ListenTo<TasksReceivedMessage>(_ => Refresh());
        ListenTo<TaskFinishableMessage>(_ => Refresh());
        ListenTo<TaskRedeemedMessage>(_ => Refresh());
        // What was done can be undone before its reward is taken.
        ListenTo<TaskProgressChangedMessage>(_ =>
        {
            if (Effect.ActiveSelf) Refresh();
        });
        Refresh();
    }

    private void Refresh()
    {
        var done = Services.GetService<ITaskManager>().GetTasks()
            .Count(static task => task is { TaskType: TaskType.Task, IsFinishable: true });
        Effect.ActiveSelf = FinishedQuestIndicator.Object.ActiveSelf = done > 0;
        FinishedQuestIndicator.Count = done;
    }
}
