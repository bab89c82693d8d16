using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Sketching;

/// <summary>Lines in the world for testers. They show through everything, for one frame.</summary>
public sealed class Wires
{
    private readonly List<(Vector3 From, Vector3 To, SKColor Colour)> lines = [];

    public void Line(Vector3 from, Vector3 to, SKColor colour) => lines.Add((from, to, colour));

    public void Box(Bounds box, SKColor colour)
    {
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 1; axis < 8; axis *= 2)
                if ((corner & axis) == 0) Line(CornerOf(box, corner), CornerOf(box, corner | axis), colour);
    }

    /// <summary>It lies flat.</summary>
    public void Circle(Vector3 middle, float radius, SKColor colour) =>
        Ring(middle, radius * Vector3.UnitX, radius * Vector3.UnitZ, colour);

    public void Sphere(Vector3 middle, float radius, SKColor colour)
    {
        Ring(middle, radius * Vector3.UnitX, radius * Vector3.UnitY, colour);
        Circle(middle, radius, colour);
        Ring(middle, radius * Vector3.UnitY, radius * Vector3.UnitZ, colour);
    }

    internal void Draw(SKCanvas canvas, CameraView? camera)
    {
        if (camera is null || lines.Count == 0) return;
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 2 };
        foreach (var (from, to, colour) in lines)
        {
            var (start, end) = (camera.ToScreen(from), camera.ToScreen(to));
            // What reaches behind the camera has no place on the screen.
            if (start.Z < camera.Near || end.Z < camera.Near) continue;
            paint.Color = colour;
            var height = canvas.DeviceClipBounds.Height;
            canvas.DrawLine(start.X, height - start.Y, end.X, height - end.Y, paint);
        }
    }

    internal void Forget() => lines.Clear();

    private void Ring(Vector3 middle, Vector3 across, Vector3 along, SKColor colour)
    {
        const int sides = 24;
        for (var side = 0; side < sides; side++)
        {
            var (from, to) = (MathF.SinCos(side * MathF.Tau / sides), MathF.SinCos((side + 1) * MathF.Tau / sides));
            Line(middle + across * from.Sin + along * from.Cos, middle + across * to.Sin + along * to.Cos, colour);
        }
    }

    private static Vector3 CornerOf(Bounds box, int corner) => new(
        (corner & 1) == 0 ? box.Low.X : box.High.X, (corner & 2) == 0 ? box.Low.Y : box.High.Y, (corner & 4) == 0 ? box.Low.Z : box.High.Z);
}
