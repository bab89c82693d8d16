using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>Shows a line of a shared log with the server's time, which is the same for all who read it.</summary>
public class LogEntry : ViewModelBehavior
{
    public Text Time = null!, Message = null!;

    public void UpdateComponent(IEntry entry)
    {
        Time.Content = entry.Time is null ? "" : DateUtils.DateString(entry.Time.DateTime);
        Message.Content = entry.Message;
        Object.ActiveSelf = true;
    }

    public void Reset() => Object.ActiveSelf = false;
}
