using System.Collections;
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Fades the whole picture into a colour, and back.</summary>
public sealed class ScreenFader : Component
{
    /// <summary>So near to its goal, a fade is over.</summary>
    private const float Near = 0.05f;

    private Routine? fading;

    /// <summary>Covers the screen while its object is active. Scripted scenes set its colour themselves.</summary>
    public Wash FadeImg = null!;

    public static ScreenFader? Instance { get; private set; }

    /// <summary>The share of what is left that fades within a second.</summary>
    public float FadeSpeed { get; set; } = 1.5f;

    public void FadeToClear() => Fade(FadeImg.Colour, SKColors.Empty);

    public void FadeToColor(SKColor color) => Fade(SKColors.Empty, color);

    protected override void OnCreate()
    {
        Instance = this;
        FadeToClear();
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    private static Vector4 Channels(SKColorF colour) => new(colour.Red, colour.Green, colour.Blue, colour.Alpha);

    private void Fade(SKColor from, SKColor to)
    {
        StopRoutine(fading);
        FadeImg.Object.ActiveSelf = true;
        fading = StartRoutine(Approach(Channels(from), to));
    }

    private IEnumerator Approach(Vector4 now, SKColor to)
    {
        for (var goal = Channels(to); MathF.Abs(goal.W - now.W) > Near; now = Vector4.Lerp(now, goal, Step))
        {
            FadeImg.Colour = (SKColor)new SKColorF(now.X, now.Y, now.Z, now.W);
            yield return null;
        }
        FadeImg.Colour = to;
        FadeImg.Object.ActiveSelf = to.Alpha > 0;
    }

    private float Step => Math.Clamp(FadeSpeed * World.Clock.Delta, 0, 1);
}
