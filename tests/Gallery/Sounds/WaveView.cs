using Halvorn.Engine.Audio;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Gallery.Sounds;

/// <summary>Draws what has just been heard, and below it how loud it is on the left and on the right.</summary>
internal sealed class WaveView : Element
{
    private const float Quietest = -60, Meter = 16;

    /// <summary>The highest and lowest point of each step that the mixer has made, the oldest overwritten by the next.</summary>
    private readonly (float Low, float High)[] steps = new (float, float)[512];

    private volatile int count;
    private float left, right;

    protected override void OnEnable()
    {
        base.OnEnable();
        World.System<Mixer>().Heard += Listen;
    }

    protected override void OnDisable()
    {
        World.System<Mixer>().Heard -= Listen;
        base.OnDisable();
    }

    protected override void OnUpdate(float seconds)
    {
        (left, right) = (left * MathF.Exp(-4 * seconds), right * MathF.Exp(-4 * seconds));
        RedrawItself();
    }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var wave = area with { Bottom = area.Bottom - 2 * (Meter + Theme.Space.Small) };
        canvas.Fill(wave, Theme.Radii.Card, Theme.Colours.Bubble);
        using var ink = new SKPaint { Color = Theme.Colours.Gold };
        // Half of the strongest wave that there could be fills the height: few sounds are louder.
        var (width, height) = (wave.Width / steps.Length, wave.Height);
        for (var i = 0; i < steps.Length; i++)
        {
            var (low, high) = steps[(count + i) % steps.Length];
            (low, high) = (MathF.Max(low, -0.5f), MathF.Min(high, 0.5f));
            canvas.DrawRect(wave.Left + i * width, wave.MidY - high * height, width, (high - low) * height + 1, ink);
        }
        DrawMeter(left, wave.Bottom + Theme.Space.Small);
        DrawMeter(right, wave.Bottom + 2 * Theme.Space.Small + Meter);

        void DrawMeter(float peak, float top)
        {
            var decibels = MathF.Max(Quietest, 20 * MathF.Log10(peak + 1e-9f));
            var tone = decibels > -3 ? Theme.Tones.Red : Theme.Tones.Green;
            canvas.Bar(SKRect.Create(area.Left, top, area.Width, Meter), 1 - decibels / Quietest, tone, $"{decibels:0} dB");
        }
    }

    private void Listen(ReadOnlySpan<float> heard)
    {
        var (low, high) = (0f, 0f);
        for (var i = 0; i < heard.Length; i += 2)
        {
            (left, right) = (MathF.Max(left, MathF.Abs(heard[i])), MathF.Max(right, MathF.Abs(heard[i + 1])));
            (low, high) = (MathF.Min(low, heard[i]), MathF.Max(high, heard[i]));
        }
        steps[count % steps.Length] = (low, high);
        count++;
    }
}
