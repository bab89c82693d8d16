using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Text;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Words on the canvas. They wrap if they may, then get smaller, and lose their end only when nothing else helps.</summary>
public class Text : Element
{
    private Paragraph? shown;
    private (SKSize Room, string Language) shownFor;

    [Words]
    public virtual string Content { get; set => Set(ref field, value); } = "";

    public TextStyle Style { get; set => Set(ref field, value); } = Theme.Texts.Body;

    /// <summary>Instead of the colour of its style.</summary>
    public SKColor? Colour { get; set => Set(ref field, value); }

    /// <summary>How many lines it may take; 0: as many as it needs.</summary>
    public int Lines { get; set => Set(ref field, value); } = 1;

    /// <summary>Where the words stand in their rectangle.</summary>
    public Spot At { get; set => Set(ref field, value); } = Spot.Left;

    /// <summary>Its content holds <see cref="Markup"/>. Off for whatever players write.</summary>
    public bool Rich { get; set => Set(ref field, value); } = true;

    /// <summary>The text as it is laid out: its lines, and what is where.</summary>
    public Paragraph Shown
    {
        get
        {
            var now = (new SKSize(Width, Height), Language.Current);
            if (shown is not null && shownFor == now) return shown;
            shownFor = now;
            return shown = LaidOut(Width, Height);
        }
    }

    /// <summary>Where <see cref="Shown"/> begins, from the upper left corner of the element, y downward.</summary>
    public SKPoint Origin => new(0, MathF.Round((Height - Shown.Height) * (1 - ShareOf(At).Y)));

    protected override Extent MeasureWidth()
    {
        var width = MathF.Ceiling(LaidOut(float.PositiveInfinity, float.PositiveInfinity).Width);
        return new(Lines == 1 ? width * 0.6f : MathF.Min(width, Style.Size * 4), width);
    }

    protected override Extent MeasureHeight(float width) => Extent.Fixed(LaidOut(width, float.PositiveInfinity).Height);

    protected override void Paint(SKCanvas canvas, SKRect area) => Shown.Draw(canvas, Origin.X, Origin.Y);

    private Paragraph LaidOut(float width, float height)
    {
        var room = new TextRoom(width, height, Lines == 0 ? int.MaxValue : Lines, ShareOf(At).X) { Rich = Rich, Icons = IconBook.Draw };
        return new(Content, Colour is { } colour ? Style with { Colour = colour } : Style, room);
    }

    private void Set<T>(ref T field, T value)
    {
        shown = null;
        Change(ref field, value);
    }
}
