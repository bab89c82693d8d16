using System.Numerics;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Shows a part of something larger, which is dragged, thrown or moved by the wheel.</summary>
public class ScrollView : Group, IDragTarget, IWheelTarget, IPressTarget
{
    private const float WheelStep = 64, Slowing = 4, Pull = 14;

    /// <summary>How far what lies in it may stand out.</summary>
    protected const float Overhang = 12;

    private Vector2 offset, content;

    public ScrollView() => (Clips, CatchesPointer) = (true, true);

    /// <summary>Another part is to be seen now, or more or less of the whole.</summary>
    public event Action? Scrolled;

    public bool Horizontal { get; set => Change(ref field, value); }
    public bool Vertical { get; set => Change(ref field, value); } = true;

    /// <summary>It can't be pulled beyond its ends.</summary>
    public bool StayInbound { get; set; }

    /// <summary>How far the content's upper left corner lies outside, to the left and above.</summary>
    public Vector2 Offset
    {
        get => offset;
        set => MoveTo(Vector2.Clamp(value, Vector2.Zero, Room));
    }

    /// <summary>From 0, at the left and at the bottom, to 1.</summary>
    public Vector2 Share
    {
        get => new(Room.X > 0 ? offset.X / Room.X : 0, Room.Y > 0 ? 1 - offset.Y / Room.Y : 1);
        set => Offset = new(value.X * Room.X, (1 - value.Y) * Room.Y);
    }

    /// <summary>How much of the content is to be seen, from 0 to 1.</summary>
    public Vector2 Visible => new(MathF.Min(1, Width / MathF.Max(content.X, 1)), MathF.Min(1, Height / MathF.Max(content.Y, 1)));

    /// <summary>The player holds it, or its scroll bar: it doesn't move by itself.</summary>
    public bool Held { get; internal set; }

    /// <summary>Canvas units a second.</summary>
    protected Vector2 Speed { get; set; }

    /// <summary>Badges, shadows and the mark of the focus may stand out where nothing scrolls away.</summary>
    protected override SKRect ClipArea => new(
        offset.X > 0 ? 0 : -Overhang, offset.Y > 0 ? 0 : -Overhang,
        Width + (offset.X < Room.X ? 0 : Overhang), Height + (offset.Y < Room.Y ? 0 : Overhang));

    /// <summary>How far it can be moved.</summary>
    private Vector2 Room => Vector2.Max(Vector2.Zero, content - new Vector2(Width, Height));

    public void OnPress(Gesture gesture) => Speed = Vector2.Zero;

    public void OnRelease(Gesture gesture) { }

    public virtual void OnBeginDrag(Gesture gesture) => Held = true;

    public virtual void OnDrag(Gesture gesture)
    {
        var step = new Vector2(-gesture.Step.X, gesture.Step.Y) / (Canvas?.Scale ?? 1) * new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);
        // Beyond its end it follows unwillingly.
        var excess = offset - Vector2.Clamp(offset, Vector2.Zero, Room);
        if (excess != Vector2.Zero) step /= 2;
        var seconds = MathF.Max(World.Clock.Delta, 0.001f);
        Speed = Vector2.Lerp(Speed, step / seconds, 0.4f);
        if (StayInbound) Offset += step;
        else MoveTo(offset + step);
    }

    public virtual void OnEndDrag(Gesture gesture) => Held = false;

    public virtual bool OnWheel(Vector2 steps)
    {
        var before = offset;
        var way = Vertical ? new Vector2(steps.X, -steps.Y) : new Vector2(steps.X - steps.Y, 0);
        Speed = Vector2.Zero;
        Offset += way * WheelStep;
        return offset != before || Room != Vector2.Zero;
    }

    /// <summary>Moves as little as needed to show an element that lies in it.</summary>
    public void Reveal(Element thing)
    {
        var low = FromPixels(thing.ToPixels(default));
        var size = FromPixels(thing.ToPixels(new(thing.Width, thing.Height))) - low;
        Reveal(SKRect.Inflate(SKRect.Create(offset.X + low.X, offset.Y + Height - low.Y - size.Y, size.X, size.Y), 8, 8));
    }

    /// <summary>Moves as little as needed to show a rectangle of the content.</summary>
    public virtual void Reveal(SKRect part)
    {
        var low = new Vector2(part.Right, part.Bottom) - new Vector2(Width, Height);
        Offset = Vector2.Min(Vector2.Max(offset, low), new(part.Left, part.Top));
    }

    protected internal override void OnUpdate(float seconds)
    {
        if (Held) return;
        var home = Vector2.Clamp(offset, Vector2.Zero, Room);
        if (Speed == Vector2.Zero && home == offset) return;
        Speed *= MathF.Exp(-Slowing * seconds);
        if (Speed.LengthSquared() < 100) Speed = Vector2.Zero;
        var next = offset + Speed * seconds;
        home = Vector2.Clamp(next, Vector2.Zero, Room);
        if (next != home)
        {
            Speed *= MathF.Exp(-Pull * seconds);
            next = Vector2.Lerp(next, home, 1 - MathF.Exp(-Pull * seconds));
            if (Vector2.Distance(next, home) < 0.5f) next = home;
        }
        MoveTo(next);
    }

    protected internal override void OnDisable()
    {
        Held = false;
        base.OnDisable();
    }

    protected override Extent MeasureWidth()
    {
        var widest = Extent.None;
        foreach (var member in Placed) widest = widest.Or(member.AskWidth());
        return Horizontal ? new(0, widest.Wanted + Padding.Across) : widest.Plus(Padding.Across);
    }

    protected override Extent MeasureHeight(float width) => new(0, MeasureContent(width).Y);

    /// <summary>How large the whole of it is.</summary>
    protected virtual Vector2 MeasureContent(float width)
    {
        var size = new Vector2(width, 0);
        foreach (var member in Placed)
        {
            if (Horizontal) size.X = MathF.Max(size.X, member.AskWidth().Wanted + Padding.Across);
            size.Y = MathF.Max(size.Y, member.AskHeight(size.X - Padding.Across).Wanted + Padding.Down);
        }
        return size;
    }

    protected override void ArrangeMembers()
    {
        var (before, seen) = (Room, Visible);
        content = MeasureContent(Width);
        if (!Vertical) content.Y = Height;
        // It comes back by itself from beyond its ends, but not from where there is nothing any more.
        if (Room != before && !Held) offset = Vector2.Clamp(offset, Vector2.Zero, Room);
        ArrangeContent(new(-MathF.Round(offset.X), -MathF.Round(offset.Y)), Vector2.Max(content, new(Width, Height)));
        if (Visible != seen) Scrolled?.Invoke();
    }

    /// <param name="corner">Where the content begins.</param>
    protected virtual void ArrangeContent(SKPoint corner, Vector2 size)
    {
        foreach (var member in Placed)
            Place(member, SKRect.Create(corner.X + Padding.Left, corner.Y + Padding.Top, size.X - Padding.Across, size.Y - Padding.Down));
    }

    /// <summary>Also beyond its ends.</summary>
    protected void MoveTo(Vector2 place)
    {
        if (place == offset) return;
        offset = place;
        Rearrange();
        Scrolled?.Invoke();
    }
}
