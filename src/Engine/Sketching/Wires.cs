using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Sketching;

/// <summary>Lines and squares in the world for testers. They show through everything, for one frame.</summary>
public sealed class Wires
{
    private readonly List<(Vector3 From, Vector3 To, SKColor Colour)> lines = [];
    private readonly List<(Vector3 Middle, float Size, SKColor Colour)> squares = [];

    public void Line(Vector3 from, Vector3 to, SKColor colour) => lines.Add((from, to, colour));

    /// <param name="toWorld">Where it is, if it doesn't lie along the axes of the world.</param>
    public void Box(Bounds box, SKColor colour, Matrix4x4? toWorld = null)
    {
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 1; axis < 8; axis *= 2)
                if ((corner & axis) == 0) Line(Place(corner), Place(corner | axis), colour);

        Vector3 Place(int corner) => Vector3.Transform(CornerOf(box, corner), toWorld ?? Matrix4x4.Identity);
    }

    /// <summary>It lies flat, and the ground shines through.</summary>
    public void Square(Vector3 middle, float size, SKColor colour) => squares.Add((middle, size, colour));

    /// <param name="way">From its end to its tip.</param>
    /// <param name="head">How long the two lines at its tip are.</param>
    /// <param name="angle">Degrees between them and the arrow.</param>
    public void Arrow(Vector3 from, Vector3 way, SKColor colour, float head = 0.25f, float angle = 20)
    {
        if (way == Vector3.Zero) return;
        var ahead = Vector3.Normalize(way);
        // One that points straight up has no side of its own.
        var side = Vector3.Cross(Vector3.UnitY, ahead) is var across && across.LengthSquared() > 1e-6f ? Vector3.Normalize(across) : Vector3.UnitX;
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        Line(from, from + way, colour);
        Line(from + way, from + way + head * (sin * side - cos * ahead), colour);
        Line(from + way, from + way - head * (sin * side + cos * ahead), colour);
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
        if (camera is null || lines.Count + squares.Count == 0) return;
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 2 };
        var height = canvas.DeviceClipBounds.Height;
        foreach (var (middle, size, colour) in squares)
        {
            paint.Color = colour.WithAlpha(150);
            var (across, along) = (size / 2 * Vector3.UnitX, size / 2 * Vector3.UnitZ);
            if (ToPaper(middle - across - along) is not { } one || ToPaper(middle + across - along) is not { } two
                || ToPaper(middle + across + along) is not { } three || ToPaper(middle - across + along) is not { } four) continue;
            using var corners = new SKPathBuilder();
            corners.AddPoly([one, two, three, four], close: true);
            using var path = corners.Detach();
            canvas.DrawPath(path, paint);
        }
        foreach (var (from, to, colour) in lines)
        {
            paint.Color = colour;
            if (ToPaper(from) is { } start && ToPaper(to) is { } end) canvas.DrawLine(start, end, paint);
        }

        // What reaches behind the camera has no place on the screen.
        SKPoint? ToPaper(Vector3 place) =>
            camera.ToScreen(place) is var seen && seen.Z >= camera.Near ? new(seen.X, height - seen.Y) : null;
    }

    internal void Forget()
    {
        lines.Clear();
        squares.Clear();
    }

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
