using Halvorn.Engine.Canvas.Widgets;

namespace Marvet.Core.Ui;

/// <summary>A switch for one category of things.</summary>
public class CategoryToggle : Toggle
{
    public string Category { get; set; } = "";
}
