using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>Something that things are made of.</summary>
public abstract record Piece
{
    /// <summary>The middle of its foot.</summary>
    public Vector3 At { get; init; }

    /// <summary>Degrees about the upright axis.</summary>
    public float Turn { get; init; }

    /// <summary>Degrees by which its top leans away from the player.</summary>
    public float Nod { get; init; }

    /// <summary>Degrees by which its right side is higher.</summary>
    public float Tilt { get; init; }

    public Vector3 Scale { get; init; } = Vector3.One;

    internal void AddTo(Workbench bench) => Shape(bench.At(
        Matrix4x4.CreateScale(Scale) * Turned(Turn, Nod, Tilt) * Matrix4x4.CreateTranslation(At)));

    internal abstract void Shape(Workbench bench);

    protected static Matrix4x4 Turned(float turn, float nod = 0, float tilt = 0) =>
        Matrix4x4.CreateFromYawPitchRoll(turn * MathF.PI / 180, nod * MathF.PI / 180, tilt * MathF.PI / 180);

    /// <summary>As many sides as a round piece needs to look round.</summary>
    protected static int SidesFor(float radius) => Math.Clamp((int)(6 + 14 * radius), 5, 28);
}
