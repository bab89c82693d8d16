using System.Numerics;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>A balloon on its string: it lags behind the hand, and rights itself when that rests.</summary>
public class BalloonDragDropCursor : DragDropCursor
{
    /// <summary>Canvas units from one frame to the next. A hand that moves less than that rests.</summary>
    private const float Rest = 3;

    private const float SettleTime = 0.75f, MostLean = 40, UnitsToLean = 75;

    private Vector2 lastPosition;
    private bool isDragging;
    private Tween? settling;

    /// <summary>The hand holds the end of the string.</summary>
    public BalloonDragDropCursor() => Pivot = new(0.5f, 0);

    /// <summary>From -1, all to the left, to 1.</summary>
    public float Lean { get; private set; }

    /// <param name="distance">How far the hand has moved to the right.</param>
    public void Drag(float distance)
    {
        settling?.Cancel();
        isDragging = true;
        LeanTo(Math.Clamp(Lean - distance / UnitsToLean, -1, 1));
    }

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        if (isDragging && Vector2.Distance(Position, lastPosition) < Rest)
        {
            isDragging = false;
            settling = World.System<Tweens>().Start(this, Lean, 0, SettleTime, LeanTo).Ease(Easing.OutCubic);
        }
        lastPosition = Position;
    }

    private void LeanTo(float lean)
    {
        Lean = lean;
        Turn(-MostLean * lean);
    }
}
