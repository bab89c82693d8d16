using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Tweening;
using SkiaSharp;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>What the player drags. It hangs on the pointer, and glows over whatever takes it.</summary>
public class DragDropCursor : Element
{
    private const float Extent = 80, BounceHeight = 100, TiltAngle = 65;

    private bool highlighted;
    private Tween? work, bounce, tilt;

    public DragDropCursor()
    {
        (Size, Anchor, Pivot) = (new(Extent), Spot.BottomLeft, new(0.5f));
        (Moves, BlocksPointer) = (true, false);
    }

    public Sprite? Sprite { get; set => Show(ref field, value); }

    /// <summary>It is used up and down over its target.</summary>
    public bool IsTool { get; set; }

    /// <param name="pixel">From the lower left corner of the window.</param>
    /// <param name="stayInside">Most of it is to be seen, wherever the pixel is.</param>
    public void MoveTo(Vector2 pixel, bool stayInside = false)
    {
        if (Above is not { } canvas) return;
        var place = canvas.FromPixels(pixel);
        var rim = new Vector2(Extent / 8);
        Position = stayInside ? Vector2.Clamp(place, rim, new Vector2(canvas.Width, canvas.Height) - rim) : place;
    }

    public void ToggleHighlight(bool highlight)
    {
        if (highlighted == highlight) return;
        Show(ref highlighted, highlight);
        work?.Cancel();
        if (tilt is { Done: false }) return;
        Turn(0);
        if (highlight && IsTool) work = World.System<Tweens>().Start(this, 0.5f, share => Turn(15 * share)).Ease(Easing.Shake).Repeat();
    }

    /// <summary>Jumps up and falls back, to show that it can be taken.</summary>
    public void OnBounceCursor()
    {
        StopTween();
        var tweens = World.System<Tweens>();
        bounce = tweens.Start(this, 0, BounceHeight, 0.1f, Lift).Ease(Easing.OutSine)
            .OnDone(() => bounce = tweens.Start(this, BounceHeight, 0, 0.8f, Lift).Ease(Easing.OutBounce));
    }

    /// <summary>Tips over and back, as a bucket from which something is poured. It finishes that before it does so again.</summary>
    public void Tilt(float seconds)
    {
        if (tilt is { Done: false }) return;
        work?.Cancel();
        tilt = World.System<Tweens>().Start(this, 0, TiltAngle, seconds / 2, Turn).Ease(Easing.OutSine).Repeat(2, backAndForth: true);
    }

    public void StopTween()
    {
        bounce?.Cancel();
        Lift(0);
    }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (highlighted) canvas.Disc(area.Centre, Extent / 2, Theme.Colours.Glow.Fade(0.8f));
        Sprite?.Draw(canvas, Sprite.PlaceIn(area.Inset(8)));
    }

    private void Lift(float height) => Transform.LocalPosition = new(0, height, 0);

    /// <summary>Leans it over, to the left if the angle is positive.</summary>
    protected void Turn(float degrees) => Transform.LocalAngles = new(0, 0, degrees);
}
