/*
 * Offers the ids of the daily tasks and creates the chosen one through a debug command.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Commands;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Deals the player any daily task.</summary>
public sealed class DailyTaskDebugView : AbstractDebugMode
{
    private string[]? taskIds;
    private int selectedIndex;

    public override string Name => "DailyTasks";
    public override string Description => "Debug daily tasks";
    public override int Priority => 11;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        // The ids are read at the first drawing and then kept, so tasks that are added later do
        // not show up here.
        taskIds ??= [.. ServiceLocator.GetService<ITaskManager>().DailyTasks.Select(static task => $"{task.Id}")];
        selectedIndex = sketch.Choose(taskIds, selectedIndex);
        // The bound is tested because an empty list leaves index 0 out of range.
        if (sketch.Button("Create DailyTask", style: DebugView.BUTTON_STYLE) && selectedIndex < taskIds.Length)
            new DebugCommand(new CreateDailyTaskCommandHandler(taskIds[selectedIndex])).Execute();
    }
}
