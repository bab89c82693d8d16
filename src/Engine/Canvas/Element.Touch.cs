using System.Numerics;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <content>What can be pointed at, and where it is in the window.</content>
public partial class Element
{
    /// <summary>The player can use it and what is below it. Things that are off still lie in the way of the pointer.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Live) TellUsable();
        }
    } = true;

    /// <summary>Its own switch and those of all above it.</summary>
    public bool Usable
    {
        get
        {
            for (var at = this; at is not null; at = at.Above)
                if (!at.Interactable) return false;
            return true;
        }
    }

    /// <summary>The pointer goes through it and all below it unless this is set.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>It can be pointed at itself. What has a component for pointer events always can.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>The keys reach nothing behind it while it is shown.</summary>
    public bool Modal { get; set; }

    /// <summary>The pixel of the window, from its lower left corner, at a point that counts from the element's own.</summary>
    public Vector2 ToPixels(Vector2 point)
    {
        var pixel = ToWindow.MapPoint(point.X, Height - point.Y);
        return new(pixel.X, Stage.Height - pixel.Y);
    }

    /// <summary>The point, from the element's lower left corner, at a pixel of the window.</summary>
    public Vector2 FromPixels(Vector2 pixel)
    {
        if (!ToWindow.TryInvert(out var inward)) return Vector2.Zero;
        var point = inward.MapPoint(pixel.X, Stage.Height - pixel.Y);
        return new(point.X, Height - point.Y);
    }

    /// <summary>Whether a pixel of the window lies on it, even if something covers it.</summary>
    public bool Holds(Vector2 pixel)
    {
        var point = FromPixels(pixel);
        return point.X >= 0 && point.Y >= 0 && point.X < Width && point.Y < Height;
    }

    /// <summary>The pointer reaches its middle, as nothing covers it there.</summary>
    public bool InReach => Stage.At(ToPixels(new Vector2(Width, Height) / 2)) is { } top && Pointers.Within(top, Object);

    /// <summary>Whether a point of its rectangle belongs to it, for things that are not square.</summary>
    protected virtual bool Contains(SKPoint point) => Whole.Contains(point);

    /// <summary>The pointer reaches what lies in it.</summary>
    private protected virtual bool LetsIn => true;

    /// <summary>It can be used now, or no longer.</summary>
    protected virtual void OnUsableChanged() { }

    /// <summary>From its own upper left corner to that of the window, in pixels, y downward.</summary>
    internal SKMatrix ToWindow => AboveToWindow.PreConcat(toAbove);

    internal virtual SKMatrix AboveToWindow => Above?.ToWindow ?? SKMatrix.Identity;

    internal float AlphaAbove => Above is { } above ? above.AlphaAbove * above.Alpha : 1;

    /// <param name="point">Counted as the element above counts.</param>
    internal Element? Hit(SKPoint point)
    {
        if (!BlocksPointer || !toAbove.TryInvert(out var inward)) return null;
        point = inward.MapPoint(point);
        if (Clips && !ClipArea.Contains(point)) return null;
        for (var i = Below.Count - 1; i >= 0 && LetsIn; i--)
            if (!Below[i].Apart && Below[i].Hit(point) is { } hit) return hit;
        return (CatchesPointer || Object.Has<IPointerTarget>()) && Enabled && Contains(point) ? this : null;
    }

    /// <summary>The elements directly below it as the keys walk through them.</summary>
    internal virtual List<Element> InReadingOrder => Below;

    internal Element? FindModal()
    {
        for (var i = Below.Count - 1; i >= 0; i--)
            if (!Below[i].Apart && Below[i].FindModal() is { } modal) return modal;
        return Modal && Alpha > 0 ? this : null;
    }

    private void TellUsable()
    {
        OnUsableChanged();
        foreach (var child in Below) child.TellUsable();
    }
}
