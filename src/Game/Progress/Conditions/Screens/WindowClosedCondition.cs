/*
 * Counts how often a window of the named class closes while the condition listens, and can open
 * that window on a click.
 */
using System.ComponentModel;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Conditions.Screens;

/// <summary>A window of one class has closed.</summary>
public class WindowClosedCondition : VOTaskCondition
{
    /// <summary>
    /// Compared with the class name exactly, but lowered for the text key: "MapWindow" looks for
    /// "task_window_closed_mapwindow".
    /// </summary>
    [TypeConverter(typeof(WindowTypeConverter))]
    public string? window_type { get; set; }

    /// <summary>Only windows that tasks ask for have one.</summary>
    public override string GetTaskText() => $"task_window_closed_{window_type}".ToLowerInvariant() is var key && Loca.Exists(key) ? Loca.Get(key) : "";

    public override void OnClick() => OpenWindow(window_type ?? "");

    protected override void Init() => ListenTo<WindowClosedMessage>(message =>
    {
        if (message.WindowType.Name == window_type) AddProgress(1);
    });

    protected override long CalcProgress() => 0;
}
