using System.Numerics;
using Halvorn.Engine.Rendering;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>
/// A canvas that stands in the scene, where its object is and turned as that is: a label on a house, an arrow on the ground. It is seen
/// through the main camera, in front of the scene, and can be used like any other.
/// </summary>
public sealed class SceneCanvas : CanvasRoot
{
    public SceneCanvas()
    {
        (AnchorMin, AnchorMax) = (new(0.5f), new(0.5f));
        Order = -1;
    }

    /// <summary>How long one of its units is in the world.</summary>
    public float Unit { get; set => Change(ref field, value); } = 0.01f;

    internal override bool Seen => Camera is { } camera && (camera.Layers & 1 << Object.Layer) != 0
        && camera.ToScreen(Transform.Position).Z > camera.Near;

    internal override SKMatrix AboveToWindow
    {
        get
        {
            if (Camera is not { } camera) return SKMatrix.Identity;
            var place = Transform.ToWorld;
            var right = Vector3.TransformNormal(Vector3.UnitX, place) * Unit;
            var down = Vector3.TransformNormal(-Vector3.UnitY, place) * Unit;
            var corner = place.Translation - right * Pivot.X * Width - down * (1 - Pivot.Y) * Height;

            var (view, pixels) = (camera.View, camera.Pixels);
            var (x, y, start) = (ToPixels(new(right, 0)), ToPixels(new(down, 0)), ToPixels(new(corner, 1)));
            return new SKMatrix(x.X, y.X, start.X, x.Y, y.Y, start.Y, x.Z, y.Z, start.Z);

            // Still to be divided by z, which Skia does for each point.
            Vector3 ToPixels(Vector4 point)
            {
                var clip = Vector4.Transform(point, view);
                var (across, up) = (pixels.Width / 2f, pixels.Height / 2f);
                return new(clip.X * across + clip.W * (pixels.X + across), clip.W * (Stage.Height - pixels.Y - up) - clip.Y * up, clip.W);
            }
        }
    }

    private CameraView? Camera => World.System<RenderStage>().MainCamera;

    internal override void Layout(int width, int height)
    {
        var wide = AskWidth().Wanted;
        Take(SKRect.Create(wide, AskHeight(wide).Wanted));
        ArrangeAll();
    }

    /// <summary>Its transform says where it is in the scene.</summary>
    private protected override bool Displaced => false;
}
