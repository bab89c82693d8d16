using Halvorn.Engine.Canvas;

namespace Marvet.Core.Ui;

/// <content>
/// How it moves, counted in items: with the finger, then gliding ever more slowly, and at last by itself to where it rests.
/// </content>
public partial class EndlessSwipeList
{
    private const float Arrived = 0.01f;

    private float position, desiredPosition, velocity, desiredVelocity, lastPointer;
    private bool autoscroll, dragging, snapped;
    private Gesture? gesture;

    /// <summary>How fast a glide gets slower, per second.</summary>
    public float Damping { get; set; } = 3;

    /// <summary>How fast it moves by itself, for each item that is left of the way.</summary>
    public float AutoScrollVelocity { get; set; } = 8;

    /// <summary>How much of its new speed it takes on in a frame.</summary>
    public float Acceleration { get; set; } = 0.33f;

    /// <summary>The share of <see cref="AutoScrollVelocity"/> below which it comes to rest.</summary>
    public float SnapThreshold { get; set; } = 0.03125f;

    /// <summary>How unwillingly it is pulled beyond its ends; above 10 it isn't at all.</summary>
    public float EdgeDamping { get; set; } = 0.25f;

    public bool IsScrolling => dragging || MathF.Abs(velocity) > Arrived || MathF.Abs(desiredPosition - position) > Arrived;

    /// <summary>Where it stands when the last item is seen whole at its end.</summary>
    private float LastPlace => MathF.Max(Deficit + PagePadding / CellWidth + (ItemCount - ItemsPerPage) + PaddingInCells, 0);

    /// <summary>The last place at which it comes to rest when it doesn't wrap.</summary>
    private float LastRest => SnapMode switch
    {
        SnapMode.Page => paddedItemCount - ItemsPerPage,
        SnapMode.Item => MathF.Ceiling(LastPlace),
        _ => LastPlace,
    };

    /// <summary>Where it begins to resist the finger. The last page counts whole, even if items lack.</summary>
    private float End => Deficit + (paddedItemCount - ItemsPerPage) + PaddingInCells;

    public void Stop()
    {
        velocity = desiredVelocity = 0;
        desiredPosition = position;
        ScrollPosition = position / paddedItemCount;
        Snap();
    }

    public void OnPress(Gesture gesture)
    {
        this.gesture = gesture;
        lastPointer = Along(gesture);
        (dragging, autoscroll) = (true, false);
        velocity = desiredVelocity = 0;
    }

    public void OnRelease(Gesture gesture) => Release();

    /// <summary>Something inside was pressed first, such as a button.</summary>
    public void OnBeginDrag(Gesture gesture)
    {
        if (!dragging) OnPress(gesture);
    }

    /// <summary>Nothing to do: it looks for the pointer in each frame, so that it follows from the first pixel on.</summary>
    public void OnDrag(Gesture gesture) { }

    public void OnEndDrag(Gesture gesture) => Release();

    private float Along(Gesture gesture) => FromPixels(gesture.Position) is var point && IsRow ? point.X : point.Y;

    private void Release()
    {
        if (!dragging) return;
        (dragging, gesture) = (false, null);
        desiredVelocity = velocity;
        if (velocity == 0) Snap();
        else snapped = false;
    }

    private void Move(float seconds)
    {
        if (!autoscroll && MathF.Abs(ScrollPosition * paddedItemCount - desiredPosition) > 0.5f)
        {
            var places = paddedItemCount + PaddingInCells + Deficit;
            desiredPosition = ScrollPosition * places;
            if (!Wraps) desiredPosition = Math.Clamp(desiredPosition, 0, MathF.Max(places - ItemsPerPage, 0));
            autoscroll = true;
        }
        if (dragging) Follow(seconds);
        else if (autoscroll) Approach(seconds);
        else Glide(seconds);
    }

    private void Follow(float seconds)
    {
        if (gesture is not { Held: true })
        {
            Release();
            return;
        }
        var pointer = Along(gesture);
        var way = (lastPointer - pointer) / CellWidth * Sign;
        lastPointer = pointer;
        if (pageBreak) way *= CellWidth / (CellWidth + PagePadding);
        if (!Wraps)
        {
            var beyond = way < 0 ? -position : position - End;
            if (beyond > 0) way *= 1 - MathF.Min(EdgeDamping * beyond, 1);
        }
        velocity = (desiredVelocity + way / seconds) * 0.5f;
        desiredVelocity = way / seconds;
        var slack = EdgeDamping > 10 ? 0 : ItemsPerPage * 0.5f;
        position = Wraps ? Wrapped(position + way) : Math.Clamp(position + way, -slack, slack + paddedItemCount - 1);
        desiredPosition = position;
    }

    private void Glide(float seconds)
    {
        if (MathF.Abs(velocity) < Arrived)
        {
            if (!snapped) Snap();
            return;
        }
        velocity -= velocity * Damping * seconds;
        if (velocity * desiredVelocity < 0 || MathF.Abs(velocity) <= SnapThreshold * AutoScrollVelocity)
        {
            velocity = desiredVelocity = 0;
            Snap();
            return;
        }
        position += velocity * seconds;
        if (Wraps) position = Wrapped(position);
        desiredPosition = position;
        if (!Wraps && (position < 0 || position > LastPlace)) Snap();
    }

    private void Approach(float seconds)
    {
        desiredVelocity = (desiredPosition - position) * AutoScrollVelocity;
        var slowest = SnapThreshold * AutoScrollVelocity;
        if (MathF.Abs(desiredVelocity) < slowest)
        {
            if (Snap()) desiredVelocity = (desiredPosition - position) * AutoScrollVelocity;
            var rest = desiredPosition - position;
            if (MathF.Abs(rest) < Arrived || desiredVelocity * rest <= 0)
            {
                Arrive();
                desiredVelocity = 0;
                autoscroll = false;
                EventAutoScrollFinished?.Invoke();
                return;
            }
            desiredVelocity = slowest * MathF.Sign(desiredVelocity);
        }

        var slowsDown = MathF.Abs(desiredVelocity) < MathF.Abs(velocity) && velocity * desiredVelocity >= 0;
        velocity = slowsDown ? desiredVelocity : float.Lerp(velocity, desiredVelocity, Willingness);
        position += velocity * seconds;
        if ((desiredPosition - position) * velocity < 0 && velocity * desiredVelocity > 0) Arrive();

        var round = position < 0 && desiredPosition < position ? paddedItemCount
            : position >= paddedItemCount && desiredPosition > position ? -paddedItemCount : 0;
        position += round;
        desiredPosition += round;
    }

    /// <summary>Beyond its ends it is pulled back as hard as it was hard to pull out.</summary>
    private float Willingness =>
        !Wraps && ((position < 0 && desiredPosition > position) || position > paddedItemCount - ItemsPerPage)
            ? Math.Clamp(EdgeDamping, Acceleration, 1)
            : Acceleration;

    private void Arrive()
    {
        position = desiredPosition = Wrapped(desiredPosition);
        velocity = 0;
    }

    /// <summary>Looks for the place to rest at, and moves there unless it is there.</summary>
    /// <returns>Whether there is a way to go.</returns>
    private bool Snap()
    {
        snapped = true;
        var from = autoscroll ? desiredPosition : position;
        var last = LastRest;
        var step = SnapMode switch { SnapMode.Page => ItemsPerPage, SnapMode.Item => 1, _ => 0 };
        var rests = step == 0 || MathF.Abs(from) % step <= Arrived;
        if (rests && (Wraps || (position >= 0 && position <= last))) return false;

        desiredPosition = step == 0 ? from : MathF.Round(from / step) * step;
        if (!Wraps) desiredPosition = Math.Clamp(desiredPosition, 0, last);
        return autoscroll = true;
    }
}
