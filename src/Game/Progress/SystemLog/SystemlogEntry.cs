using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>Shows a line of the player's log with the time of his own clock.</summary>
public sealed class SystemlogEntry : ViewModelBehavior
{
    public Text Time = null!;
    public ScrollText Message = null!;

    public void UpdateComponent(IEntry entry, string message)
    {
        Time.Content = entry.Time is null ? "" : DateUtils.LocalDateString(entry.Time);
        Message.SetText(message, startScrolling: true);
        Object.ActiveSelf = true;
    }

    public void Reset() => Object.ActiveSelf = false;
}
