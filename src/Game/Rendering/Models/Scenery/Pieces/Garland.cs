using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A string that sags between two points, with pieces hanging on it: pennants, lamps, flowers.</summary>
public sealed record Garland : Repeated
{
    private const int Knots = 10;

    public Vector3 From { get; init; }
    public Vector3 To { get; init; }

    /// <summary>How much lower its middle is.</summary>
    public float Sag { get; init; }

    public Paint Paint { get; init; } = Palette.Cream;
    public float Radius { get; init; } = 0.012f;

    internal override void Shape(Workbench bench)
    {
        bench.Add(new Tube(Paint, Radius, [.. Enumerable.Range(0, Knots + 1).Select(i => Hanging((float)i / Knots))]) { Sides = 4 });
        base.Shape(bench);
    }

    protected override Matrix4x4 Place(int number) =>
        Turned(MathF.Atan2(From.Z - To.Z, To.X - From.X) * 180 / MathF.PI) * Matrix4x4.CreateTranslation(Hanging((number + 0.5f) / Count));

    private Vector3 Hanging(float share) => Vector3.Lerp(From, To, share) - new Vector3(0, 4 * Sag * share * (1 - share), 0);
}
