using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Something that can be had: picture, name and what it brings. What is put into it, as its price, stands at its foot.</summary>
public class ProductCard : Card
{
    public ProductCard() => Padding = new(12);

    public Sprite? Picture { get; set => Show(ref field, value); }

    [Words]
    public string Title { get; set => Show(ref field, value); } = "";

    /// <summary>What it brings, and the icon of that.</summary>
    public string Effect { get; set => Show(ref field, value); } = "";

    [IconName]
    public string EffectIcon { get; set => Show(ref field, value); } = "popularity";

    /// <summary>Why it is worth a look: "New", a discount.</summary>
    public string? Mark { get; set => Show(ref field, value); }

    public Tone MarkStyle { get; set => Show(ref field, value); } = Theme.Tones.Blue;

    /// <summary>It can't be had now.</summary>
    public bool Closed { get; set => Show(ref field, value); }

    /// <summary>It can't be had yet, and is not even shown in its colours.</summary>
    public bool Locked { get; set => Show(ref field, value); }

    /// <summary>It can be pulled out aside: arrows show it under the pointer.</summary>
    public bool Pulls { get; set => Show(ref field, value); }

    protected override bool Greyed => Closed || Locked || base.Greyed;

    protected override Extent MeasureWidth() => new(128, 184);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(208);

    protected override void ArrangeMembers()
    {
        var foot = new Flow(Inside, Theme.Space.Small).Bottom(Theme.Sizes.ButtonSmall);
        foreach (var member in Placed) Place(member, foot);
    }

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        base.PaintControl(canvas, area);
        var flow = new Flow(Inside, Theme.Space.Small);
        flow.Bottom(Theme.Sizes.ButtonSmall);
        var line = flow.Bottom(24).Inset(-4, 0);

        // A long name takes two small lines rather than lose its end.
        var small = Theme.Texts.Strong with { Size = Theme.Texts.Small.Size };
        if (small.WidthOf(Title) <= line.Width) canvas.Write(Title, Theme.Texts.Strong, line, Spot.Centre);
        else canvas.Write(Title, small, line.Inset(0, -7), Spot.Centre, lines: 2);

        var room = flow.Rest;
        if (!Greyed) canvas.Glow(room.Centre, room.Height * 0.62f, Chosen ? Theme.Colours.Gold.Fade(0.6f) : Theme.Colours.Glow);
        canvas.Ground(new(room.MidX, room.Bottom - 5), room.Height * 0.95f);
        if (Picture is { } picture) canvas.Picture(picture, room, opacity: Greyed ? 0.55f : 1, grey: Locked);
        if (Pulls && !Greyed && State is State.Hover or State.Pressed)
        {
            // Between the picture and what stands at the edges.
            canvas.Icon("arrow-left", SKRect.Create(area.Left + 36, room.Bottom - 28, 24, 24));
            canvas.Icon("arrow-right", SKRect.Create(area.Right - 60, room.Bottom - 28, 24, 24));
        }
        if (Effect != "")
        {
            canvas.Icon(EffectIcon, SKRect.Create(area.Left + 10, area.Top + 10, 28, 28), opacity: Greyed ? 0.55f : 1);
            var letters = Theme.Texts.Small with { Colour = Theme.Colours.Ink };
            canvas.Write(Effect, letters, SKRect.Create(area.Left + 8, area.Top + 38, 32, 20), Spot.Centre);
        }
        if (Mark is not null) canvas.Badge(Mark, area, MarkStyle);
    }
}
