using Halvorn.Engine.Sketching;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>A line of a menu page.</summary>
/// <param name="group">The menu that it stands in; none for the first one.</param>
public class DebugOption(string text, string? group)
{
    public string Text => text;
    public string? Group => group;

    /// <param name="selected">The keys have come to it.</param>
    public virtual void Print(Sketch sketch, bool selected) =>
        sketch.Label(text, selected ? DebugView.LABEL_STYLE with { Colour = SKColors.Lime } : DebugView.LABEL_STYLE);

    public virtual void Activate() { }
}
