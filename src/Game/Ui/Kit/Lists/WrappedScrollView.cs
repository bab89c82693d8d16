using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>Shows one page of many and always comes to rest at one, whether it is swiped or moved by wheel, keys or a scroll bar.</summary>
public abstract class WrappedScrollView : Strip, IKeyTarget
{
    private int page, grabbed;

    /// <summary>Counted in pages.</summary>
    private float place, velocity, turned;

    private bool leadsFocus, swiped;

    protected WrappedScrollView()
    {
        (Horizontal, Vertical) = (true, false);
        // What stands out of a page is seen while the page rests, and nothing of the next one.
        Gap = 2 * Overhang;
    }

    /// <summary>The pages lie side by side; otherwise one below the other.</summary>
    public bool IsHorizontalScrollView { get => Horizontal; set => (Horizontal, Vertical) = (value, !value); }

    /// <summary>How many pages are to be seen at once.</summary>
    public int Seen { get; set => Change(ref field, value); } = 1;

    /// <summary>How many pixels make a swipe.</summary>
    public float SwipeThreshold { get; set; } = 10;

    /// <summary>Neither a swipe nor the wheel moves it; its pager still does.</summary>
    public bool InputDisable { get; set; }

    /// <summary>Seconds within which it comes to rest.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>The page that it shows or moves to. If several are seen, it is the first of them.</summary>
    public int Page
    {
        get => page;
        set
        {
            value = Math.Clamp(value, 0, LastPage);
            if (page == value) return;
            page = value;
            OnTurned();
        }
    }

    protected override float Length => ((Horizontal ? Width : Height) + Gap) / Seen - Gap;

    protected override SKRect ClipArea => SKRect.Inflate(new(0, 0, Width, Height), Overhang, Overhang);

    private int LastPage => Math.Max(0, Count - Seen);

    private bool TakesInput => !InputDisable && Object.FindAbove<ReliableSwipeControlSystem>()?.Allows(this) != false;

    private int Nearest => (int)MathF.Round(place);

    /// <summary>It shows its page at once.</summary>
    public void StopMovement()
    {
        (place, velocity) = (page, 0);
        MoveToPlace();
    }

    public override void Reveal(SKRect part) => Page = (int)((Horizontal ? part.MidX : part.MidY) / Step);

    public override void OnBeginDrag(Gesture gesture)
    {
        swiped = TakesInput && !Object.FindAllBelow<SwipeBlockingRect>().Any(rect => rect.Blocks(gesture.PressPosition));
        if (!swiped) return;
        base.OnBeginDrag(gesture);
        grabbed = page;
    }

    public override void OnDrag(Gesture gesture)
    {
        if (swiped) base.OnDrag(gesture);
    }

    /// <summary>A short swipe is enough for the next page; who has pulled farther gets the page that is seen most.</summary>
    public override void OnEndDrag(Gesture gesture)
    {
        if (!swiped) return;
        swiped = false;
        base.OnEndDrag(gesture);
        var way = Horizontal ? gesture.PressPosition.X - gesture.Position.X : gesture.Position.Y - gesture.PressPosition.Y;
        velocity = (Horizontal ? Speed.X : Speed.Y) / Step;
        Page = Nearest != grabbed || gesture.Cancelled || MathF.Abs(way) <= SwipeThreshold ? Nearest : grabbed + MathF.Sign(way);
    }

    public override bool OnWheel(Vector2 steps)
    {
        if (LastPage == 0 || !TakesInput) return false;
        // Some wheels turn by less than a notch at a time.
        turned += steps.X - steps.Y;
        Page += (int)turned;
        turned -= (int)turned;
        return true;
    }

    public bool OnKey(KeyEvent key)
    {
        var to = key.Key switch
        {
            Key.PageDown => page + Seen,
            Key.PageUp => page - Seen,
            Key.Home => 0,
            Key.End => LastPage,
            _ => page,
        };
        if (!key.Down || to == page || LastPage == 0) return false;
        Page = to;
        leadsFocus = true;
        return true;
    }

    protected override void OnUpdate(float seconds)
    {
        if (leadsFocus) LeadFocus();
        if (Held)
        {
            place = (Horizontal ? Offset.X : Offset.Y) / Step;
            Page = Nearest;
        }
        else if (place != page)
        {
            place = Damping.Follow(place, page, ref velocity, Elasticity, seconds);
            if (MathF.Abs(place - page) < 0.001f && MathF.Abs(velocity) < 0.1f) StopMovement();
            else MoveToPlace();
        }
    }

    protected override void ArrangeMembers()
    {
        // It shows the same page when its size has changed.
        if (!Held) MoveToPlace();
        base.ArrangeMembers();
    }

    /// <summary>Another page is chosen.</summary>
    protected virtual void OnTurned() { }

    /// <summary>The keys don't go astray on pages that are out of sight.</summary>
    protected override void OnPlaced(Element place, bool seen) => place.Alpha = seen ? 1 : 0;

    private void MoveToPlace() => MoveTo(Horizontal ? new(place * Step, 0) : new(0, place * Step));

    private void LeadFocus()
    {
        if (PlaceOf(page) is not { } shown) return;
        leadsFocus = false;
        if (shown.FindAllBelow<IFocusTarget>().FirstOrDefault(static target => target.MayFocus) is Component first)
            World.System<CanvasStage>().Focus.On = first.Object;
    }
}
