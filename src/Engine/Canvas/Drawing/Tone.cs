using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>How a raised thing is coloured: its face from top to bottom, the lip below, the rim around, and text on it.</summary>
public sealed record Tone(SKColor Top, SKColor Bottom, SKColor Lip, SKColor Rim, SKColor Text, SKColor? TextRim = null)
{
    /// <summary>A strong colour with white letters, which have the rim around them too.</summary>
    public static Tone Coloured(uint top, uint bottom, uint lip, uint rim) =>
        new(Solid(top), Solid(bottom), Solid(lip), Solid(rim), SKColors.White, Solid(rim));

    public Tone In(State state) => state switch
    {
        State.Hover => this with { Top = Top.Mix(SKColors.White, 0.25f), Bottom = Bottom.Mix(SKColors.White, 0.16f) },
        State.Pressed => this with { Top = Bottom, Bottom = Bottom.Mix(Rim, 0.12f) },
        State.Disabled => Theme.Tones.Grey,
        _ => this,
    };

    /// <summary>Part of the way to another tone.</summary>
    public Tone Mix(Tone other, float share) => this with
    {
        Top = Top.Mix(other.Top, share), Bottom = Bottom.Mix(other.Bottom, share), Lip = Lip.Mix(other.Lip, share),
        Rim = Rim.Mix(other.Rim, share), TextRim = TextRim?.Mix(other.Rim, share),
    };

    private static SKColor Solid(uint colour) => new(0xFF000000 | colour);
}
