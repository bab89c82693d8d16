using System.Numerics;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>
/// A rectangle of a canvas. It stands where its anchors say or where the group above puts it, draws itself, then the elements below it.
/// All that it shows to others counts canvas units from the lower left, y upward. The transform of its object moves, turns and scales it
/// away from its place without a new layout, which is how things are animated.
/// </summary>
public partial class Element : Component
{
    private readonly List<Element> children = [];
    private bool childrenStale = true;
    private bool widthKnown, heightKnown, arrangeDue = true, dueBelow;
    private Extent width, height;
    private float heightFor;
    private SKRect area;

    /// <summary>Ties it to one point of its parent, by the same point of its own.</summary>
    public Spot Anchor { set => AnchorMin = AnchorMax = Pivot = ShareOf(value); }

    /// <summary>Ties it to all edges of its parent, with this room between.</summary>
    public Padding Edges
    {
        set
        {
            (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
            Size = new(-value.Across, -value.Down);
            Position = new Vector2(value.Left, value.Bottom) + Pivot * Size;
        }
    }

    /// <summary>The lower left corner of the span that it is tied to, as shares of the parent's size.</summary>
    public Vector2 AnchorMin { get; set => Move(ref field, value); } = new(0.5f);

    /// <summary>The upper right corner of that span.</summary>
    public Vector2 AnchorMax { get; set => Move(ref field, value); } = new(0.5f);

    /// <summary>The point of its own that lies at its position, and around which it turns and grows, as shares of its size.</summary>
    public Vector2 Pivot { get; set => Move(ref field, value); } = new(0.5f);

    /// <summary>How far its pivot lies from the same point of the span between its anchors.</summary>
    public Vector2 Position { get; set => Move(ref field, value); }

    /// <summary>What it is larger than the span between its anchors; not a number: as large as the span, or as its content wants.</summary>
    public Vector2 Size { get; set => Change(ref field, value); } = new(float.NaN);

    /// <summary>No group makes it smaller.</summary>
    public Vector2 MinSize { get; set => Change(ref field, value); }

    /// <summary>Its share of the room that its group has left over.</summary>
    public float Grow { get; set => Change(ref field, value); }

    /// <summary>Where it lies in the room that its group gives it. Unless this is set, it fills that room.</summary>
    public Spot? Align { get; set => Change(ref field, value); }

    /// <summary>The group above leaves it to its anchors.</summary>
    public bool Free { get; set => Change(ref field, value); }

    /// <summary>Its size after the last layout.</summary>
    public float Width => area.Width;
    public float Height => area.Height;

    /// <summary>The nearest element above it.</summary>
    public Element? Above => Object.Parent?.Find<Element>();

    /// <summary>The canvas that it is drawn on.</summary>
    public CanvasRoot? Canvas => Object.FindAbove<CanvasRoot>();

    /// <summary>The elements directly below it that are switched on, first drawn first.</summary>
    public IReadOnlyList<Element> Children => Below;

    internal CanvasStage Stage => field ??= World.System<CanvasStage>();

    internal List<Element> Below
    {
        get
        {
            if (!childrenStale) return children;
            childrenStale = false;
            children.Clear();
            for (var i = 0; i < Object.Children.Count; i++)
                if (Object.Children[i] is { Active: true } child && child.Find<Element>() is { } element) children.Add(element);
            return children;
        }
    }

    /// <summary>What it wants has changed: it is measured anew, and so is all above it.</summary>
    public void Relayout()
    {
        for (var at = this; at is not null; at = at.Above)
        {
            at.widthKnown = at.heightKnown = false;
            at.arrangeDue = true;
        }
    }

    /// <summary>Those below it have to be placed anew, though nothing wants another size.</summary>
    protected void Rearrange()
    {
        if (!Live) return;
        arrangeDue = true;
        for (var at = Above; at is not null; at = at.Above) at.dueBelow = true;
    }

    /// <summary>Brings the whole canvas into shape at once, for those who need a size before the frame is laid out.</summary>
    public void LayoutNow()
    {
        var top = this;
        while (top.Above is { } above) top = above;
        if (top is CanvasRoot canvas) canvas.Layout(Stage.Width, Stage.Height);
        else top.ArrangeAll();
    }

    public Extent AskWidth()
    {
        if (widthKnown) return width;
        width = Within(MeasureWidth(), AnchorMin.X == AnchorMax.X ? Size.X : float.NaN, MinSize.X);
        widthKnown = true;
        return width;
    }

    /// <summary>How high it wants to be at a width.</summary>
    public Extent AskHeight(float across)
    {
        if (heightKnown && heightFor == across) return height;
        height = Within(MeasureHeight(across), AnchorMin.Y == AnchorMax.Y ? Size.Y : float.NaN, MinSize.Y);
        (heightKnown, heightFor) = (true, across);
        return height;
    }

    protected virtual Extent MeasureWidth() => Extent.None;

    protected virtual Extent MeasureHeight(float width) => Extent.None;

    /// <summary>Places the elements below it. Unless a group does otherwise, their anchors say where.</summary>
    protected virtual void Arrange()
    {
        foreach (var child in Below) PlaceByAnchors(child);
    }

    /// <summary>Gives an element below it its room, measured from this element's upper left corner, y downward as all drawing.</summary>
    protected void Place(Element child, SKRect room)
    {
        if (child.Align is { } align)
        {
            var across = MathF.Min(child.AskWidth().Wanted, room.Width);
            var down = MathF.Min(child.AskHeight(across).Wanted, room.Height);
            var share = ShareOf(align);
            var (x, y) = (room.Left + (room.Width - across) * share.X, room.Top + (room.Height - down) * (1 - share.Y));
            room = SKRect.Create(MathF.Round(x), MathF.Round(y), across, down);
        }
        child.Take(room);
        dueBelow |= child.arrangeDue || child.dueBelow;
    }

    /// <summary>The one place where canvas units turn from upward to downward.</summary>
    protected void PlaceByAnchors(Element child)
    {
        var whole = new Vector2(Width, Height);
        var span = (child.AnchorMax - child.AnchorMin) * whole;
        var size = span + child.Size;
        if (float.IsNaN(size.X)) size.X = span.X != 0 ? span.X : child.AskWidth().Wanted;
        if (float.IsNaN(size.Y)) size.Y = span.Y != 0 ? span.Y : child.AskHeight(size.X).Wanted;
        size = Vector2.Max(Vector2.Max(size, child.MinSize), Vector2.Zero);
        var corner = child.AnchorMin * whole + span * child.Pivot + child.Position - size * child.Pivot;
        // On whole units letters are sharp; what moves by itself goes smoothly instead.
        if (!child.Moves) corner = new(MathF.Round(corner.X), MathF.Round(corner.Y));
        child.Take(SKRect.Create(corner.X, Height - corner.Y - size.Y, size.X, size.Y));
        dueBelow |= child.arrangeDue || child.dueBelow;
    }

    protected internal override void OnCreate()
    {
        if (Object.Find<Element>() != this) throw new InvalidOperationException($"{Object} is an element already.");
        Live = true;
        // An object that only holds others on a canvas is as large as what it stands in.
        if (Object.Parent is { } holder && holder.Find<Element>() is null && holder.FindAbove<Element>() is not null)
            holder.Add(new Element { Edges = default });
        Object.Changed += Follow;
        Follow();
    }

    protected internal override void OnEnable() => TellAbove();

    protected internal override void OnDisable()
    {
        TellAbove();
        DropSheet();
    }

    protected internal override void OnDestroy()
    {
        Object.Changed -= Follow;
        recorded?.Dispose();
        // One that was disabled before is still drawn for those below it. The collector must never get its sheet:
        // it would free it on another thread, while this one draws with the same context.
        DropSheet();
    }

    protected internal override void OnChildrenChanged()
    {
        childrenStale = true;
        Relayout();
        Redraw();
    }

    /// <summary>Sets a value that has a say in its size and its looks.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (!Live) return;
        Relayout();
        RedrawItself();
    }

    /// <summary>It is part of a tree. Values that are set before need not be told to anyone.</summary>
    private bool Live { get; set; }

    /// <summary>Sets a value that only moves this element.</summary>
    private void Move<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Live) Above?.Rearrange();
    }

    internal static Vector2 ShareOf(Spot point) => new((int)point % 3 * 0.5f, 1 - (int)point / 3 * 0.5f);

    /// <summary>Does what is due. An arrangement may change what others want, so it looks again, but not for ever.</summary>
    internal void ArrangeAll()
    {
        for (var round = 0; round < 4 && (arrangeDue || dueBelow); round++) ArrangeDue();
    }

    internal void Take(SKRect room)
    {
        if (area == room) return;
        if (area.Size != room.Size)
        {
            arrangeDue = true;
            RedrawItself();
        }
        area = room;
        Displace();
    }

    private void ArrangeDue()
    {
        if (arrangeDue)
        {
            arrangeDue = false;
            Arrange();
        }
        if (!dueBelow) return;
        dueBelow = false;
        foreach (var child in Below) child.ArrangeDue();
    }

    /// <summary>It has come or gone. What it has painted it keeps: pins come and go with every turn of the camera.</summary>
    private void TellAbove()
    {
        Redraw();
        if (Above is not { Object.Active: true } above) return;
        above.childrenStale = true;
        above.Relayout();
        above.Redraw();
    }

    private static Extent Within(Extent measured, float own, float least)
    {
        if (!float.IsNaN(own)) measured = Extent.Fixed(own);
        return measured.Or(Extent.Fixed(least));
    }
}
