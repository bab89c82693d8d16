using System.Numerics;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>
/// Any number of places of one length, one behind the other. Only as many exist as are to be seen, and one more; what leaves at one end
/// comes in again at the other.
/// </summary>
public abstract class Strip : ScrollView
{
    private readonly List<(SceneObject Thing, int Index)> places = [];
    private readonly List<Element> inOrder = [];
    private Action<SceneObject, int>? fill;

    public int Count { get; private set; }

    /// <summary>How long a place is in the direction in which it scrolls.</summary>
    protected abstract float Length { get; }

    /// <summary>From the beginning of a place to that of the next.</summary>
    protected float Step => Length + Gap;

    /// <summary>Shows other things, from the place where it stands.</summary>
    /// <param name="fill">Shows the thing of a number in a place.</param>
    public void Show(int count, Action<SceneObject, int> fill)
    {
        (Count, this.fill) = (count, fill);
        for (var i = 0; i < places.Count; i++) places[i] = (places[i].Thing, -1);
        Relayout();
    }

    /// <summary>Where the thing of a number is shown at present, if it is.</summary>
    public SceneObject? PlaceOf(int index)
    {
        if (places.Count == 0) return null;
        var (thing, shown) = places[index % places.Count];
        return shown == index ? thing : null;
    }

    protected abstract SceneObject MakePlace();

    /// <summary>What is shown lies in the view, if only in part.</summary>
    protected virtual void OnPlaced(Element place, bool seen) { }

    protected override Vector2 MeasureContent(float width)
    {
        var all = MathF.Max(0, Count * Step - Gap);
        return Horizontal ? new(all + Padding.Across, 0) : new(width, all + Padding.Down);
    }

    protected override void ArrangeContent(SKPoint corner, Vector2 size)
    {
        var (begin, room) = Horizontal ? (corner.X + Padding.Left, Width) : (corner.Y + Padding.Top, Height);
        var needed = Math.Min(Count, (int)MathF.Ceiling(room / Step) + 1);
        while (places.Count < needed)
        {
            var made = MakePlace();
            made.Find<Element>()?.Moves = true;
            places.Add((made, -1));
        }
        var first = Math.Clamp((int)(-begin / Step), 0, Math.Max(0, Count - places.Count));
        for (var i = first; i < first + places.Count; i++)
        {
            // A thing always comes into the same place, so that scrolling by one changes one.
            var at = i % places.Count;
            var (thing, shown) = places[at];
            thing.ActiveSelf = i < Count;
            if (i >= Count) continue;
            if (shown != i)
            {
                places[at] = (thing, i);
                World.Guard(fill!, thing, i);
            }
            if (thing.Find<Element>() is not { } place) continue;
            var start = begin + i * Step;
            Place(place, Horizontal
                ? SKRect.Create(start, corner.Y + Padding.Top, Length, size.Y - Padding.Down)
                : SKRect.Create(corner.X + Padding.Left, start, size.X - Padding.Across, Length));
            OnPlaced(place, start < room && start + Length > 0);
        }
    }

    internal override List<Element> InReadingOrder
    {
        get
        {
            inOrder.Clear();
            inOrder.AddRange(Below);
            inOrder.Sort((one, other) => NumberOf(one).CompareTo(NumberOf(other)));
            return inOrder;
        }
    }

    private int NumberOf(Element place) => places.Find(known => known.Thing == place.Object).Index;
}
