using Halvorn.Engine.Rendering;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>
/// The kept picture of an element and all below it, on the graphics card if the canvas is there. Only what was touched is drawn anew;
/// while the element moves, the picture moves, and once it rests it is sharp again.
/// </summary>
internal sealed class Sheet : IDisposable
{
    /// <summary>Pixels along one side.</summary>
    public const int Largest = 4096;

    private static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest), Smooth = new(SKFilterMode.Linear);

    /// <summary>What has changed since it was drawn.</summary>
    private readonly Region changed = new();

    /// <summary>As long as it hasn't changed, it may look like others.</summary>
    private Likeness? likeness;
    private bool unique;
    private SKSurface? surface;

    /// <summary>What the surface shows. Drawing a surface itself would copy it each time, unless it is on the graphics card.</summary>
    private SKImage? picture;

    private GRRecordingContext? context;
    private SKMatrix drawnWith, last;
    private SKRectI place;

    /// <param name="rest">Where the element is when nothing displaces it.</param>
    /// <param name="matrix">Where it is now.</param>
    /// <param name="rests">It is to be sharp even if it moves.</param>
    public void Draw(SKCanvas target, Element element, in SKMatrix rest, in SKMatrix matrix, float alpha, bool rests = false)
    {
        rests |= matrix == last;
        last = matrix;
        var anew = (surface is null && likeness is null) || context != element.Stage.Context;
        if (anew) drawnWith = Snapped(rest);
        else if (rests && !OnlyMoved(matrix, drawnWith)) (drawnWith, anew) = (Snapped(matrix), true);

        var bounds = SKRectI.Ceiling(drawnWith.Map(element.Reach), true);
        var size = place.Size;
        if (anew || !place.Contains(bounds))
        {
            anew = true;
            // Some room to grow saves a new surface for each new digit of a number.
            bounds.Inflate(8, 8);
            place = SKRectI.Create(bounds.Left, bounds.Top, RenderTexture.SideFor(bounds.Width), RenderTexture.SideFor(bounds.Height));
        }
        var inside = SKMatrix.CreateTranslation(-place.Left, -place.Top).After(drawnWith);
        var all = SKRect.Create(place.Width, place.Height);
        changed.Clear();
        element.Gather(inside, changed, all, whole: true);
        if (anew || (likeness is not null && changed.Count > 0))
        {
            changed.Clear();
            changed.Add(all);
            Forget();
            if (place.Size != size || context != target.Context) DropSurface();
            context = target.Context;
        }
        unique |= !anew && changed.Count > 0;
        if (changed.Count > 0 && (unique || !Share(element, inside)))
        {
            surface ??= Make();
            if (surface is null)
            {
                // The graphics card has no room left: it is drawn as it is.
                element.Play(target, matrix, target.DeviceClipBounds, alpha);
                return;
            }
            Forget();
            for (var i = 0; i < changed.Count; i++) Refresh(surface, element, inside, SKRectI.Ceiling(changed[i], true));
        }
        Blit(target, matrix, rests, alpha, element.Stage.Blend);
    }

    public void Dispose()
    {
        Forget();
        DropSurface();
    }

    private SKSurface? Make()
    {
        var info = new SKImageInfo(place.Width, place.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return context is null ? SKSurface.Create(info) : SKSurface.Create(context, true, info);
    }

    /// <summary>Shows the picture of those that look the same, if the element can tell who does.</summary>
    private bool Share(Element element, in SKMatrix inside)
    {
        // Who can't share now is not asked again in each frame.
        unique = true;
        var looks = element.Stage.Description.Clear().With(context).With(place.Size).With(inside);
        if (!element.DescribeAll(looks)) return false;
        likeness = Likeness.Find(element.Stage.Likenesses, looks) ?? Paint(element, inside, new(looks));
        if (likeness is null) return false;
        unique = false;
        DropSurface();
        picture = likeness.Picture;
        return true;
    }

    /// <returns>None if the graphics card has no room left.</returns>
    private Likeness? Paint(Element element, in SKMatrix inside, Description looks)
    {
        using var passing = Make();
        if (passing is null) return null;
        Refresh(passing, element, inside, SKRect.Create(place.Width, place.Height));
        return Likeness.Keep(element.Stage.Likenesses, looks, passing.Snapshot());
    }

    /// <summary>Lets go of the picture, which belongs to all that look like it.</summary>
    private void Forget()
    {
        if (likeness is null) picture?.Dispose();
        likeness?.LetGo();
        (likeness, picture) = (null, null);
    }

    private void DropSurface()
    {
        surface?.Dispose();
        surface = null;
    }

    private static void Refresh(SKSurface surface, Element element, in SKMatrix inside, SKRect region)
    {
        var canvas = surface.Canvas;
        var count = canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(region);
        canvas.Clear(SKColors.Transparent);
        element.Play(canvas, inside, region, 1);
        canvas.RestoreToCount(count);
    }

    private void Blit(SKCanvas target, in SKMatrix matrix, bool rests, float alpha, SKPaint blend)
    {
        picture ??= surface!.Snapshot();
        blend.Color = SKColors.White.WithAlpha((byte)(alpha * 255));
        if (!OnlyMoved(matrix, drawnWith))
        {
            target.SetMatrix(matrix.PreConcat(drawnWith.Invert()));
            target.DrawImage(picture, place.Left, place.Top, Smooth, blend);
            return;
        }
        target.ResetMatrix();
        var now = rests ? Snapped(matrix) : matrix;
        var (x, y) = (place.Left + now.TransX - drawnWith.TransX, place.Top + now.TransY - drawnWith.TransY);
        target.DrawImage(picture, x, y, rests ? Exact : Smooth, blend);
    }

    /// <summary>On whole pixels, where letters and lines are sharp.</summary>
    private static SKMatrix Snapped(SKMatrix matrix)
    {
        if (matrix.Persp0 != 0 || matrix.Persp1 != 0) return matrix;
        (matrix.TransX, matrix.TransY) = (MathF.Floor(matrix.TransX + 0.5f), MathF.Floor(matrix.TransY + 0.5f));
        return matrix;
    }

    private static bool OnlyMoved(in SKMatrix one, in SKMatrix other) =>
        one.ScaleX == other.ScaleX && one.ScaleY == other.ScaleY && one.SkewX == other.SkewX && one.SkewY == other.SkewY
        && one.Persp0 == other.Persp0 && one.Persp1 == other.Persp1 && one.Persp2 == other.Persp2;
}
