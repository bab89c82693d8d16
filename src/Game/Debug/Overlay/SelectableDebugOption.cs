/*
 * Runs its action when the switch drawn by Print gives back another state than on, or when a key
 * activates it. That state is fixed at construction, so showing a new one takes a new option.
 */
using Halvorn.Engine.Sketching;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>A button of a menu page.</summary>
/// <param name="on">What it switches is on.</param>
public sealed class SelectableDebugOption(string text, Action action, string? group, bool on = false) : DebugOption(text, group)
{
    private static readonly KeyStyle Selected =
        DebugView.BUTTON_STYLE with { Text = DebugView.BUTTON_STYLE.Text with { Colour = SKColors.Yellow } };

    public override void Print(Sketch sketch, bool selected)
    {
        if (sketch.Switch(Text, on, selected ? Selected : DebugView.BUTTON_STYLE) != on) Activate();
    }

    public override void Activate() => action();
}
