using Halvorn.Engine.Scene;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>Lets the bar of a level say what its window has found out.</summary>
public sealed class SingleLevelProgressBarTooltipProvider : Component, ITextToolTipProvider
{
    public string? ToolTipTitle { get; set; }
    public string? ToolTipText { get; set; }
}
