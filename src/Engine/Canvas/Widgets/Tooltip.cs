using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A dark bubble whose tip looks at what the pointer rests on. It explains that by its words, or by what lies in it.</summary>
public class Tooltip : Stack
{
    private const float TitleHeight = 22, Tip = 9, Inner = 12, Widest = 248;

    /// <summary>The tip stays so far from both ends.</summary>
    private const float TipMargin = 24;

    private static readonly TextStyle Letters = Theme.Texts.Note with { Colour = Theme.Colours.Cream };
    private static readonly TextStyle Heading = Theme.Texts.Label with { Colour = Theme.Colours.Gold, Font = Fonts.Bold };

    private float tipAt = 0.5f;
    private bool above;

    public Tooltip() => (Free, Moves, BlocksPointer, Padding) = (true, true, false, new(Theme.Space.Medium, Inner));

    [Words]
    public string Title { get; set => Change(ref field, value); } = "";

    [Words]
    public string Content { get; set => Change(ref field, value); } = "";

    /// <summary>It would rather hang below the thing than stand above it.</summary>
    public bool Hangs { get; set; }

    protected override float Bleed => 28;

    /// <summary>Places itself beside an element, where there is room. The element may be on another canvas.</summary>
    public void PointAt(Element thing)
    {
        thing.LayoutNow();
        PointAt(thing.ToPixels(new(thing.Width / 2, thing.Height)), thing.ToPixels(new(thing.Width / 2, 0)));
    }

    /// <param name="top">The pixel that its tip touches if it stands above.</param>
    /// <param name="bottom">The pixel that its tip touches if it hangs below.</param>
    /// <param name="away">It keeps to this side of the thing, as far as there is room: a direction, or none for the usual place.</param>
    public void PointAt(Vector2 top, Vector2 bottom, Vector2 away = default)
    {
        if (Above is not { } canvas) return;
        LayoutNow();
        var (high, low) = (canvas.FromPixels(top), canvas.FromPixels(bottom));
        above = Hangs || away.Y < 0 ? low.Y - Tip - 4 - Height < 0 : high.Y + Tip + 4 + Height <= canvas.Height;
        var start = high.X - Width / 2 + away.X * MathF.Max(0, Width / 2 - TipMargin);
        var x = Math.Clamp(start, Theme.Space.Small, MathF.Max(Theme.Space.Small, canvas.Width - Theme.Space.Small - Width));
        tipAt = Width > 2 * TipMargin ? Math.Clamp(high.X - x, TipMargin, Width - TipMargin) / Width : 0.5f;
        Anchor = Spot.BottomLeft;
        Position = Vector2.Round(new(x, above ? high.Y + Tip + 4 : low.Y - Tip - 4 - Height));
        RedrawItself();
    }

    protected override Extent MeasureWidth() => base.MeasureWidth().Or(
        Extent.Fixed(MathF.Ceiling(MathF.Max(Heading.WidthOf(Title), Wrapped(Widest).Width)) + Padding.Across));

    protected override Extent MeasureHeight(float width) => base.MeasureHeight(width).Or(
        Extent.Fixed((Title == "" ? 0 : TitleHeight) + (Content == "" ? 0 : Wrapped(width - Padding.Across).Height) + Padding.Down));

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var ground = Theme.Colours.Bubble;
        canvas.Cast(area, Theme.Radii.Field, Theme.Shadows.Panel);
        var tip = SKRect.Create(area.Left + area.Width * tipAt - 10, above ? area.Bottom : area.Top - Tip, 20, Tip);
        canvas.Shape(above ? "M0 0 H100 L50 100 Z" : "M50 0 L100 100 H0 Z", tip, ground);
        canvas.Fill(area, Theme.Radii.Field, ground);

        var flow = new Flow(Inside, 0);
        if (Title != "") canvas.Write(Title, Heading, flow.Top(TitleHeight));
        Wrapped(flow.Rest.Width).Draw(canvas, flow.Rest.Left, flow.Rest.Top);
    }

    private Paragraph Wrapped(float width) => new(Content, Letters, new TextRoom(width) { Rich = true, Icons = IconBook.Draw });
}
