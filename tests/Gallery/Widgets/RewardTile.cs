/*
 * Paints a reward from back to front: glow and plate, the amount at the foot, the picture or icon
 * above it, and last what tells of the claim. A ready one glows, a locked one gets a lock in the
 * corner, and a taken one fades beneath a seal.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Gallery.Widgets;

/// <summary>Something that the player gets, with its amount.</summary>
public class RewardTile : Control
{
    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";

    /// <summary>Instead of the icon.</summary>
    public Sprite? Picture { get; set => Show(ref field, value); }

    public string Amount { get; set => Show(ref field, value); } = "";
    public Claim Claim { get; set => Show(ref field, value); }
    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Cream with { Rim = Theme.Colours.Line };

    protected override float Radius => Theme.Radii.Card;
    protected override float Bleed => 32;

    protected override Extent MeasureWidth() => new(56, 80);

    protected override Extent MeasureHeight(float width) => new(72, 104);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var ready = Claim == Claim.Ready;
        if (ready) canvas.Glow(area.Centre, area.Height * 0.75f, Theme.Colours.Gold);
        // The copy made by "with" changes the rim for this painting only; Style stays as it was
        // set.
        canvas.Plate(area, Radius, ready ? Style with { Rim = Theme.Colours.Orange } : Style, ready ? 4 : Theme.Lines.Thin);

        var flow = new Flow(area.Inset(4, 8), 0);
        // Takes its strip first, so that Rest below is only what the amount leaves free.
        canvas.Write(Amount, Theme.Texts.Label.On(Style), flow.Bottom(22), Spot.Centre);
        // In a tile of 80 by 104, 72 by 66 are left, so the size is the smaller of 62 and 51.84,
        // rounded to 52.
        var size = MathF.Round(MathF.Min(flow.Rest.Height - 4, flow.Rest.Width * 0.72f));
        var place = flow.Rest.Middle(size, size);
        var opacity = Claim == Claim.Taken ? 0.45f : 1;
        if (Picture is { } picture) canvas.Picture(picture, place, opacity);
        else canvas.Icon(Icon, place, opacity: opacity);

        if (Claim == Claim.Locked) canvas.Icon("lock", Areas.Around(new(area.Right - 10, area.Top + 8), 28, 28));
        // What follows is for taken rewards alone; anything painted for other claims has to come
        // before.
        if (Claim != Claim.Taken) return;
        var seal = Areas.Around(place.Centre, 36, 36);
        canvas.Key(seal, 18, Theme.Tones.Green, State.Normal);
        // Raised by half the lip, so that the tick sits in the middle of the key's face.
        canvas.Icon("confirm", seal.Moved(0, -Theme.Lines.Lip / 2).Middle(21, 21), Theme.Tones.Green);
    }
}
