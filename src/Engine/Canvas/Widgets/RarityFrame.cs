/*
 * Paints a square frame whose tone and stars follow from the rarity, with the picture on a lighter
 * ground inside. An optional label takes its strip from the bottom first, and the ground fills
 * what is left.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>The frame around a picture that tells how rare the thing is, by colour and by its number of stars.</summary>
public class RarityFrame : Element
{
    public Rarity Rarity { get; set => Show(ref field, value); }
    public Sprite? Picture { get; set => Show(ref field, value); }

    [Words]
    public string Label { get; set => Show(ref field, value); } = "";

    protected override float Bleed => 16;

    protected override Extent MeasureWidth() => Extent.Fixed(184);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(width);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        // Common, and any value without a case of its own, gets the sand tone.
        var tone = Rarity switch
        {
            Rarity.Rare => Theme.Tones.Blue,
            Rarity.Epic => Theme.Tones.Purple,
            Rarity.Legendary => Theme.Tones.Orange,
            _ => Theme.Tones.Cream with { Top = Theme.Colours.Sand, Bottom = Theme.Colours.SandDeep },
        };
        canvas.Plate(area, Theme.Radii.Card, tone, Theme.Lines.Medium, Theme.Shadows.Card);
        var flow = new Flow(area.Inset(8), 0);
        // Without a label no strip is taken, so the ground and the picture grow by its height.
        if (Label != "") canvas.Write(Label, Theme.Texts.Label.On(tone), flow.Bottom(28), Spot.Centre, lines: 2);

        var ground = flow.Rest;
        canvas.Fill(ground, Theme.Radii.Small, SKColors.White, tone.Top.Mix(SKColors.White, 0.62f));
        if (Rarity == Rarity.Legendary) canvas.Glow(ground.Centre, ground.Height * 0.5f, Theme.Colours.Gold);
        if (Picture is { } picture) canvas.Picture(picture, ground with { Top = ground.Top + 14 });

        // Counts on the order of the enum, which begins at 0: Common gets one star, Legendary
        // four, at -30, -10, 10 and 30 from the middle. They stand out 8 above the frame, within
        // the bleed.
        var stars = (int)Rarity + 1;
        for (var i = 0; i < stars; i++)
            canvas.Icon("star", Areas.Around(new(area.MidX + (i - (stars - 1) / 2f) * 20, area.Top + 4), 24, 24));
    }
}
