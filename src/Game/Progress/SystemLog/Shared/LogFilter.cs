using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>Makes the toggle on its object the switch for one category of a log.</summary>
public class LogFilter : Component
{
    public Toggle FilterToggle => Object.Find<Toggle>()!;

    /// <summary>The end of the key of its label.</summary>
    public string FilterToggleName { get; set; } = "";

    public string Filter { get; private set; } = "";
    public string[] SubFilters { get; private set; } = [];
    public bool Active => FilterToggle.On;

    protected virtual string LabelPrefix => "log_filter_";

    public void SetFilter(string filter, string[]? subFilters)
    {
        (Filter, SubFilters) = (filter, subFilters ?? []);
        FilterToggle.Label = Loca.Get(LabelPrefix + FilterToggleName);
    }
}
