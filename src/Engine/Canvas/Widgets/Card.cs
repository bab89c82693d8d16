/*
 * Paints a plate whose tone is worked out anew at each painting from Paper, State, Greyed and
 * Chosen. Nothing here lays out members or reacts to input; a derived class can change when the
 * card looks grey by overriding Greyed.
 */
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A light plate that holds one thing of many.</summary>
public class Card : Control
{
    public bool Chosen { get; set => Show(ref field, value); }

    /// <summary>What it is made of.</summary>
    public Tone Paper { get; set => Show(ref field, value); } = Theme.Panels.Card.Tone;

    /// <summary>It looks as if it could not be used.</summary>
    protected virtual bool Greyed => State == State.Disabled;

    protected override bool Springs => false;
    protected override float Radius => Theme.Radii.Card;
    protected override float ClipRadius => Theme.Radii.Card;
    protected override float Bleed => 24;

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        // The order matters: Greyed is tested first, so a greyed card shows neither hover nor
        // press in its tone.
        var tone = State switch
        {
            _ when Greyed => Theme.Tones.Grey with { Rim = Theme.Tones.Grey.Lip },
            State.Hover => Paper with { Rim = Theme.Colours.RimLight },
            State.Pressed => Paper with { Top = Paper.Bottom, Bottom = Theme.Colours.Sand },
            _ => Paper,
        };
        // Laid over whatever the switch gave: a chosen card that is pressed keeps Paper.Bottom as
        // its Top but ends in Honey, not Sand.
        if (Chosen) tone = tone with { Rim = Theme.Colours.Orange, Bottom = Theme.Colours.Honey };
        canvas.Plate(area, Radius, tone, Chosen ? 4 : Theme.Lines.Thin, State == State.Hover ? Theme.Shadows.Panel : Theme.Shadows.Card);
    }
}
