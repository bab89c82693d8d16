using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A dark bubble that explains what the pointer rests on; its tip looks at that thing.</summary>
public class Tooltip : Element
{
    private const float TitleHeight = 22, Tip = 9, Inner = 12, Widest = 248;
    private static readonly TextStyle Letters = Theme.Texts.Note with { Colour = Theme.Colours.Cream };

    private float tipAt = 0.5f;
    private bool above;

    public Tooltip() => (Free, Moves, BlocksPointer) = (true, true, false);

    [Words]
    public string Title { get; set => Change(ref field, value); } = "";

    [Words]
    public string Content { get; set => Change(ref field, value); } = "";

    protected override float Bleed => 28;

    /// <summary>Places itself beside an element, where there is room. The element may be on another canvas.</summary>
    public void PointAt(Element thing)
    {
        thing.LayoutNow();
        PointAt(thing.ToPixels(new(thing.Width / 2, thing.Height)), thing.ToPixels(new(thing.Width / 2, 0)));
    }

    /// <param name="top">The pixel that its tip touches if it stands above.</param>
    /// <param name="bottom">The pixel that its tip touches if it hangs below.</param>
    public void PointAt(Vector2 top, Vector2 bottom)
    {
        if (Above is not { } canvas) return;
        LayoutNow();
        var (high, low) = (canvas.FromPixels(top), canvas.FromPixels(bottom));
        above = high.Y + Tip + 4 + Height <= canvas.Height;
        var x = Math.Clamp(high.X - Width / 2, Theme.Space.Small, MathF.Max(Theme.Space.Small, canvas.Width - Theme.Space.Small - Width));
        tipAt = Math.Clamp(high.X - x, 24, Width - 24) / Width;
        Anchor = Spot.BottomLeft;
        Position = new(x, above ? high.Y + Tip + 4 : low.Y - Tip - 4 - Height);
        RedrawItself();
    }

    protected override Extent MeasureWidth() =>
        Extent.Fixed(MathF.Ceiling(MathF.Max(Theme.Texts.Label.WidthOf(Title) + 8, Wrapped(Widest).Width)) + 2 * Theme.Space.Medium);

    protected override Extent MeasureHeight(float width) =>
        Extent.Fixed((Title == "" ? 0 : TitleHeight) + (Content == "" ? 0 : Wrapped(width - 2 * Theme.Space.Medium).Height) + 2 * Inner);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var ground = Theme.Colours.Bubble;
        canvas.Cast(area, Theme.Radii.Field, Theme.Shadows.Panel);
        var tip = SKRect.Create(area.Left + area.Width * tipAt - 10, above ? area.Bottom : area.Top - Tip, 20, Tip);
        canvas.Shape(above ? "M0 0 H100 L50 100 Z" : "M50 0 L100 100 H0 Z", tip, ground);
        canvas.Fill(area, Theme.Radii.Field, ground);

        var flow = new Flow(area.Inset(Theme.Space.Medium, Inner), 0);
        var heading = Theme.Texts.Label with { Colour = Theme.Colours.Gold, Font = Fonts.Bold };
        if (Title != "") canvas.Write(Title, heading, flow.Top(TitleHeight));
        Wrapped(flow.Rest.Width).Draw(canvas, flow.Rest.Left, flow.Rest.Top);
    }

    private Paragraph Wrapped(float width) => new(Content, Letters, new TextRoom(width) { Rich = true, Icons = IconBook.Draw });
}
