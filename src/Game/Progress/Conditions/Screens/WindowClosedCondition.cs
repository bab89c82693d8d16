using System.ComponentModel;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Conditions.Screens;

/// <summary>A window of one class has closed.</summary>
public class WindowClosedCondition : MessageCountCondition<WindowClosedMessage>
{
    [TypeConverter(typeof(WindowTypeConverter))]
    public string? window_type { get; set; }

    /// <summary>Only windows that tasks ask for have one.</summary>
    public override string GetTaskText() => $"task_window_closed_{window_type}".ToLowerInvariant() is var key && Loca.Exists(key) ? Loca.Get(key) : "";

    protected override bool Counts(WindowClosedMessage message) => message.WindowType.Name == window_type;
}
