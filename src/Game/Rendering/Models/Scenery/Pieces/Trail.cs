using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Pieces along a soft line through points, which look to the right of it.</summary>
public sealed record Trail : Repeated
{
    public Vector3[] Line { get; init; } = [];

    protected override Matrix4x4 Place(int number)
    {
        var curve = new Curve(Line);
        var way = curve.Bends * number / Math.Max(Count - 1f, 1);
        var ahead = curve.At(Math.Min(way + 0.05f, curve.Bends)) - curve.At(Math.Max(way - 0.05f, 0));
        return Turned(MathF.Atan2(-ahead.Z, ahead.X) * 180 / MathF.PI) * Matrix4x4.CreateTranslation(curve.At(way));
    }
}
