using Halvorn.Fennic.Ui.Windows;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Screens;

/// <summary>A window of one class has closed.</summary>
public class WindowClosedCondition : MessageCountCondition<WindowClosedMessage>
{
    [JsonProperty("window_type")]
    public string? window_type { get; set; }

    protected override bool Counts(WindowClosedMessage message) => message.WindowType.Name == window_type;
}
