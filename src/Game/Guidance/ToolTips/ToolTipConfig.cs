namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>A tooltip of a title and a text, either of which may be empty.</summary>
/// <param name="useTopAligned">It hangs below its control instead of standing above it.</param>
public class ToolTipConfig(string? title, string? text, BaseToolTipTrigger? trigger, bool useTopAligned = false) : IToolTipConfig
{
    public string? Title => title;
    public string? Text => text;
    public virtual string PrefabName => useTopAligned ? "TopAlignedToolTip" : "StandardToolTip";
    public virtual BaseToolTipTrigger? Trigger => trigger;
}
