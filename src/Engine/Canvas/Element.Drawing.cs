using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Logging;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <content>
/// What an element paints is recorded, and played back until it changes. A change marks the way up to the canvas, so that a frame visits
/// only what is marked and draws anew only the region that was touched.
/// </content>
public partial class Element
{
    /// <summary>Less leaves no trace on the screen. A window that has only begun to open isn't painted in the frame that builds it.</summary>
    private const float Faintest = 1f / 255;

    private SKPicture? recorded;
    private SKMatrix toAbove = SKMatrix.Identity;
    private (Vector3 Move, Vector3 Scale, Quaternion Turn) displacement = (Vector3.Zero, Vector3.One, Quaternion.Identity);
    private Sheet? sheet;
    private SKRect reach, drawn, keptAt;
    private bool stale = true, prepared, touched = true, moved, touchedBelow, holdsMoving;

    /// <summary>From 0, invisible, to 1; for itself and all below it.</summary>
    public float Alpha { get; set => Alter(ref field, value, ref moved); } = 1;

    /// <summary>Nothing below it shows outside of its <see cref="ClipArea"/>, nor can it be touched there.</summary>
    public bool Clips { get; set => Alter(ref field, value, ref touched); }

    /// <summary>It moves as a whole, like a window or a pin, and is kept as a picture of its own that costs nothing to move.</summary>
    public bool Moves { get; set => Alter(ref field, value, ref touched); }

    /// <summary>How far its looks reach beyond its rectangle, as shadows and badges do.</summary>
    protected virtual float Bleed => 8;

    /// <summary>Its rectangle, unless badges and shadows may stand out of it.</summary>
    protected virtual SKRect ClipArea => Whole;

    /// <summary>How round the corners are at which it clips.</summary>
    protected virtual float ClipRadius => 0;

    /// <summary>It is drawn by itself, in front of or behind everything above it in the tree.</summary>
    internal virtual bool Apart => false;

    /// <summary>Paints the element itself, without those below it. Called again only after <see cref="RedrawItself"/>.</summary>
    /// <param name="area">Its own rectangle; the upper left corner is 0, 0 and y goes downward.</param>
    protected virtual void Paint(SKCanvas canvas, SKRect area) { }

    /// <summary>
    /// Adds all that its own looks depend on, its size aside. Of elements that look alike there is one picture; who can't tell has his own.
    /// </summary>
    protected virtual bool Describe(Description looks) => false;

    /// <summary>Some of those below it may lie on others.</summary>
    private protected virtual bool Overlaps => true;

    /// <summary>What it paints itself; nothing while it is switched off.</summary>
    private SKPicture? Looks => Enabled ? recorded : null;

    /// <summary>Its looks have changed.</summary>
    public void RedrawItself()
    {
        stale = true;
        Redraw();
    }

    /// <summary>Sets a value that its looks show.</summary>
    protected void Show<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        RedrawItself();
    }

    /// <summary>What is below it has changed, but not what it paints.</summary>
    private protected void Redraw() => Mark(ref touched);

    private void Alter<T>(ref T field, T value, ref bool mark)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Mark(ref mark);
    }

    private void Mark(ref bool mark)
    {
        if (!Live) return;
        mark = true;
        prepared = false;
        for (var at = Above; at is not null; at = at.Above) (at.touchedBelow, at.prepared) = (true, false);
    }

    /// <summary>How much larger it is shown than it is, around its pivot.</summary>
    public float Zoom { set => Transform.LocalScale = new(value, value, 1); }

    /// <summary>Hops once, as things do when something has come to them.</summary>
    public void Hop() => Theme.Motions.Release.Start(this, share => Zoom = 1.12f - 0.12f * share);

    /// <summary>Its transform moves it on the canvas.</summary>
    private protected virtual bool Displaced => true;

    /// <summary>Its transform has moved, turned or scaled it away from its place.</summary>
    internal bool OutOfPlace => Displaced && displacement != (Vector3.Zero, Vector3.One, Quaternion.Identity);

    /// <summary>Its transform, or one above, has changed.</summary>
    private void Follow()
    {
        // Reading it is what makes the next change known.
        _ = Transform.ToWorld;
        var now = (Transform.LocalPosition, Transform.LocalScale, Transform.LocalRotation);
        if (now == displacement) return;
        displacement = now;
        Displace();
    }

    /// <summary>Reckons anew where it is, from the layout and its transform.</summary>
    private void Displace()
    {
        var (move, scale, turn) = Displaced ? displacement : (Vector3.Zero, Vector3.One, Quaternion.Identity);
        toAbove = SKMatrix.CreateTranslation(area.Left + move.X, area.Top - move.Y);
        if (scale != Vector3.One || !turn.IsIdentity)
        {
            var pivot = new SKPoint(Pivot.X * Width, (1 - Pivot.Y) * Height);
            toAbove = toAbove
                .PreConcat(SKMatrix.CreateRotation(-2 * MathF.Atan2(turn.Z, turn.W), pivot.X, pivot.Y))
                .PreConcat(SKMatrix.CreateScale(scale.X, scale.Y, pivot.X, pivot.Y));
        }
        Mark(ref moved);
    }

    /// <summary>What it and all below it look like now, for a copy that goes its own way.</summary>
    public SKPicture Portray()
    {
        Prepare();
        using var recorder = new SKPictureRecorder();
        PortrayOn(recorder.BeginRecording(Whole));
        return recorder.EndRecording();
    }

    private void PortrayOn(SKCanvas canvas)
    {
        var before = canvas.Save();
        if (Looks is { } looks) canvas.DrawPicture(looks);
        if (Clips) BeginClip(canvas);
        foreach (var child in Below)
        {
            if (child.Apart) continue;
            canvas.Save();
            canvas.Concat(child.toAbove);
            child.PortrayOn(canvas);
            canvas.Restore();
        }
        canvas.RestoreToCount(before);
    }

    /// <summary>How far it and all below it reach, from its upper left corner.</summary>
    internal SKRect Reach => reach;

    /// <summary>Draws it onto the screen, as far as possible by pictures that were kept.</summary>
    internal void Compose(SKCanvas target, in SKMatrix above, float alpha)
    {
        Prepare();
        var matrix = above.After(toAbove);
        var (window, place) = (SKRect.Create(Stage.Width, Stage.Height), matrix.Map(reach));
        alpha *= Alpha;
        if (alpha < Faintest || reach.IsEmpty || !place.IntersectsWith(window)) return;

        // A plain surface costs less than a picture of it, and something enormous has no room in one.
        if (Below.Count == 0 && Looks is { ApproximateOperationCount: <= 2 } || MathF.Max(place.Width, place.Height) > Sheet.Largest)
        {
            DropSheet();
            Play(target, matrix, window, alpha);
            return;
        }
        if (!Splits(place))
        {
            sheet ??= new Sheet();
            sheet.Draw(target, this, above.After(SKMatrix.CreateTranslation(area.Left, area.Top)), matrix, alpha);
            return;
        }
        DropSheet();
        touched = moved = touchedBelow = false;
        if (Looks is not null || Clips) target.SetMatrix(matrix);
        if (Looks is { } looks) target.DrawPicture(looks);
        var before = Clips ? BeginClip(target) : -1;
        foreach (var child in Below)
            if (!child.Apart) child.Compose(target, matrix, alpha);
        if (before >= 0) target.RestoreToCount(before);
    }

    /// <summary>The same for it and all below it.</summary>
    internal bool DescribeAll(Description looks)
    {
        if (Clips || !Describe(looks)) return false;
        looks.With(GetType()).With(Enabled).With(area.Size).With(Below.Count);
        foreach (var child in Below)
        {
            looks.With(child.toAbove).With(child.Alpha);
            if (child.Apart || !child.DescribeAll(looks)) return false;
        }
        return true;
    }

    /// <summary>Whether those below it are kept one by one: some of them move, or it is a screen of little more than air.</summary>
    private bool Splits(SKRect onScreen) =>
        Alpha == 1 && !Moves && (holdsMoving || (Looks is null && onScreen.Width * onScreen.Height > Stage.Width * Stage.Height / 2));

    /// <summary>Records what has changed and reckons how far it reaches.</summary>
    private void Prepare()
    {
        if (prepared) return;
        prepared = true;
        if (stale && Enabled) Record();
        holdsMoving = false;
        reach = Looks is null ? SKRect.Empty : SKRect.Inflate(Whole, Bleed, Bleed);
        var below = SKRect.Empty;
        foreach (var child in Below)
        {
            if (child.Apart) continue;
            child.Prepare();
            holdsMoving |= child.Moves || child.holdsMoving;
            below = Join(below, child.toAbove.Map(child.reach));
        }
        reach = Join(reach, Clips ? SKRect.Intersect(below, ClipArea) : below);
    }

    private void Record()
    {
        stale = false;
        recorded?.Dispose();
        var canvas = Stage.Recorder.BeginRecording(SKRect.Inflate(Whole, Bleed, Bleed));
        try { Paint(canvas, Whole); }
        catch (Exception error) { Log.Exception(error); }
        recorded = Stage.Recorder.EndRecording();
        if (recorded.ApproximateOperationCount > 0) return;
        recorded.Dispose();
        recorded = null;
    }

    /// <summary>Adds to a region what has to be drawn anew, in the pixels of a sheet.</summary>
    /// <param name="within">Outside of it nothing is seen.</param>
    /// <param name="whole">The sheet is its own: it shows the same wherever it is moved.</param>
    internal void Gather(in SKMatrix matrix, Region region, SKRect within, bool whole = false)
    {
        if (!whole && KeepsItself(matrix))
        {
            // What has changed below it is a matter of its own picture, which learns of it when it is drawn.
            if (moved || (Alpha > 0 && (touched || touchedBelow))) region.Add(SKRect.Intersect(Join(keptAt, matrix.Map(reach)), within));
            moved = false;
            return;
        }
        if (touched || (moved && !whole)) region.Add(SKRect.Intersect(Join(drawn, matrix.Map(reach)), within));
        if (touchedBelow)
        {
            if (Clips) within = SKRect.Intersect(within, matrix.Map(ClipArea));
            foreach (var child in Below)
                if (!child.Apart) child.Gather(matrix.After(child.toAbove), region, within);
        }
        touched = moved = touchedBelow = false;
    }

    /// <summary>Draws it and all below it, as far as they lie in a region.</summary>
    internal void Play(SKCanvas canvas, in SKMatrix matrix, SKRect region, float alpha)
    {
        drawn = matrix.Map(reach);
        if (alpha <= 0 || !drawn.IntersectsWith(region)) return;
        canvas.SetMatrix(matrix);
        var before = canvas.SaveCount;
        if (alpha < 1)
        {
            using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
            canvas.SaveLayer(reach, paint);
        }
        if (Looks is { } looks) canvas.DrawPicture(looks);
        if (Clips)
        {
            BeginClip(canvas);
            region = SKRect.Intersect(region, matrix.Map(ClipArea));
        }
        PlayBelow(canvas, matrix, region);
        canvas.RestoreToCount(before);
    }

    private void PlayBelow(SKCanvas canvas, in SKMatrix matrix, SKRect region)
    {
        var order = Stage.Order;
        var first = order.Count;
        OrderBelow(order, matrix, region);
        for (int step = first, end = order.Count; step < end; step++)
        {
            var (element, place, whole) = order[step];
            if (whole) element.PlayKept(canvas, place, region);
            else
            {
                canvas.SetMatrix(place);
                canvas.DrawPicture(element.Looks);
            }
        }
        order.CutTo(first);
    }

    /// <summary>Says what is drawn below it, as far as it lies in a region.</summary>
    private void OrderBelow(PaintOrder order, in SKMatrix matrix, SKRect region)
    {
        var turns = Below.Count > 1 && !Overlaps ? order.BeginTurns() : 0;
        foreach (var child in Below)
        {
            if (child.Apart) continue;
            child.JoinIn(order, matrix.After(child.toAbove), region);
            if (turns > 0) order.EndMember();
        }
        if (turns > 0) order.EndTurns(turns);
    }

    private void JoinIn(PaintOrder order, in SKMatrix matrix, SKRect region)
    {
        if (Clips || Alpha < 1 || KeepsItself(matrix))
        {
            order.Add(new(this, matrix, Whole: true));
            return;
        }
        drawn = matrix.Map(reach);
        if (!drawn.IntersectsWith(region)) return;
        if (Looks is not null) order.Add(new(this, matrix, Whole: false));
        OrderBelow(order, matrix, region);
    }

    /// <summary>Draws something inside a picture, from its own picture if it has one.</summary>
    private void PlayKept(SKCanvas canvas, in SKMatrix matrix, SKRect region)
    {
        if (!KeepsItself(matrix))
        {
            Play(canvas, matrix, region, Alpha);
            return;
        }
        keptAt = matrix.Map(reach);
        if (Alpha < Faintest || !keptAt.IntersectsWith(region)) return;
        sheet ??= new Sheet();
        sheet.Draw(canvas, this, matrix, matrix, Alpha, rests: true);
    }

    /// <summary>Inside the picture of something above, it still has its own. What turns would have to be drawn anew all the same.</summary>
    private bool KeepsItself(in SKMatrix matrix) => Moves && matrix is { SkewX: 0, SkewY: 0 };

    private SKRect Whole => new(0, 0, Width, Height);

    private int BeginClip(SKCanvas canvas)
    {
        var before = canvas.Save();
        if (ClipRadius == 0) canvas.ClipRect(ClipArea, antialias: true);
        else
        {
            using var shape = new SKRoundRect(ClipArea, ClipRadius);
            canvas.ClipRoundRect(shape, antialias: true);
        }
        return before;
    }

    private void DropSheet()
    {
        sheet?.Dispose();
        sheet = null;
    }

    private static SKRect Join(SKRect one, SKRect other) => one.IsEmpty ? other : other.IsEmpty ? one : SKRect.Union(one, other);
}
