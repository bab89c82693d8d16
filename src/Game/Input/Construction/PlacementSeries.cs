using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>What lasts while several of one product are placed: the window that it all began in, and where the last ones went.</summary>
public sealed class PlacementSeries(IProductTemplate product)
{
    private Navigate? window;
    private Cell? last, beforeLast;

    private static Navigate? OpenWindow => ServiceLocator.GetService<INavigator>().CurrentNavigate;

    /// <summary>Which way it is from the last but one to the last.</summary>
    public (int X, int Y)? Way =>
        last is null || beforeLast is null ? null : (Math.Sign(last.X - beforeLast.X), Math.Sign(last.Y - beforeLast.Y));

    /// <summary>The window that is open makes way, until the series ends.</summary>
    public void LeaveWindow()
    {
        if (window is not null || OpenWindow is not { } open) return;

        window = open;
        Send(open, NavigateAction.Close);
    }

    /// <param name="reopen">
    /// The window comes back and shows the product, unless another one is open by now, or a task is done: the thanks for it, and all that
    /// follows in the story, would wait behind the window.
    /// </param>
    public void End(bool reopen)
    {
        var left = window;
        window = null;
        ForgetLine();
        if (!reopen || left is null || OpenWindow is not null) return;
        if (ServiceLocator.GetService<ITaskManager>().GetTasks().Any(static task => task.TaskType == TaskType.Task && task.IsFinishable)) return;
        if (left.WindowInstance is IPlacementOrigin origin && !origin.PrepareReturn()) return;

        (left.WindowAction as IItemQueryAction)?.SearchId = product.Id;
        Send(left, NavigateAction.Show);
    }

    /// <summary>One more stands at this cell.</summary>
    public void Record(Cell cell) => (beforeLast, last) = (last, cell);

    public void ForgetLine() => last = beforeLast = null;

    private static void Send(Navigate navigate, NavigateAction action)
    {
        navigate.Action = action;
        ServiceLocator.GetService<IMessageBus>().Publish(navigate);
    }
}
