using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>Tells the server that a mirrored achievement has moved on. The platform is told when the server has answered.</summary>
public class ProgressMobilePlatformAchievementCommand(AchievementTask task) : AbstractCommand, IUnasked
{
    public override string CommandName => "progressMobilePlatformAchievement";

    public override void ActionDone(ExecutionBatchResult result)
    {
        if (result.Success) ServiceLocator.GetService<IMobilePlatformManager>().ProgressResponseReceived(task);
    }

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("id", task.Template.Id);
}
