using Halvorn.Engine.Canvas.Drawing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>The base of the conditions that tasks are made of.</summary>
public abstract class VOTaskCondition : VOCondition, ITaskCondition
{
    [JsonIgnore]
    public virtual bool ShowFadingText => true;

    public abstract Sprite? GetIcon();

    /// <summary>One whose icon may still have to be loaded names it itself.</summary>
    public virtual string GetIconName() => GetIcon()?.Name ?? "";

    public virtual Sprite? GetAdditionalIcon() => null;

    public virtual Sprite? GetRegionIcon() => null;

    public virtual string? GetTooltip() => null;

    public abstract void OnClick();

    public virtual string? GetAdditionalIconText() => null;
}
