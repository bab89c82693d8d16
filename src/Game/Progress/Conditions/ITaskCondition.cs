using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>A condition that has a picture in the row of a task, and leads the player to where he can fulfil it.</summary>
public interface ITaskCondition
{
    /// <summary>A step forward is told over the park.</summary>
    bool ShowFadingText { get; }

    Sprite? GetIcon();

    string GetIconName();

    Sprite? GetAdditionalIcon();

    /// <summary>The park in which it has to be done.</summary>
    Sprite? GetRegionIcon();

    string? GetAdditionalIconText();

    string? GetTooltip();

    void OnClick();
}
