using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Engine.Modelling;

/// <summary>A vertex and its bones in few bytes, as meshes keep them and the graphics card gets them.</summary>
/// <param name="Paint">The root of its colour, where dark shades keep their steps, and how much sky reaches it.</param>
/// <param name="Finish">Gloss, glow, marks, and the number of its dye.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Corner(Vector3 Position, uint PackedNormal, uint Paint, uint Finish, uint Picture, uint Bones, uint Weights)
{
    /// <summary>Thing.frag knows it by its x.</summary>
    private static readonly Vector2 NoPicture = new(-4, 0);

    public Corner(Vertex vertex, Skin skin) : this(
        vertex.Position,
        Tenth(vertex.Normal.X) | Tenth(vertex.Normal.Y) << 10 | Tenth(vertex.Normal.Z) << 20,
        Bytes(new(Vector3.SquareRoot(Vector3.Clamp(vertex.Colour, Vector3.Zero, Vector3.One)), vertex.Open)),
        Bytes(new(vertex.Gloss, vertex.Glow, vertex.Marks, vertex.Dye / 255f)),
        Halves(vertex.Picture ?? NoPicture),
        (uint)(skin.A | skin.B << 8 | skin.C << 16 | skin.D << 24),
        Whole(Bytes(skin.Weights))) { }

    public Vector3 Normal => new Vector3(Tenth(0), Tenth(10), Tenth(20)) / 511;

    /// <summary>The root of its colour, from 0 to 1.</summary>
    public Vector3 Shade => new Vector3(Paint & 255, Paint >> 8 & 255, Paint >> 16 & 255) / 255;

    /// <summary>The bone that moves it most.</summary>
    public int Bone => (int)(Bones & 255);

    private int Tenth(int shift) => (int)(PackedNormal << (22 - shift)) >> 22;

    private static uint Tenth(float value) => (uint)(int)MathF.Round(Math.Clamp(value, -1, 1) * 511) & 1023;

    private static uint Halves(Vector2 vector) =>
        BitConverter.HalfToUInt16Bits((Half)vector.X) | (uint)BitConverter.HalfToUInt16Bits((Half)vector.Y) << 16;

    /// <summary>Makes up with the first weight for what was lost by rounding, or the skin would shrink.</summary>
    private static uint Whole(uint weights) =>
        weights & 0xFFFFFF00 | 255 - (weights >> 8 & 255) - (weights >> 16 & 255) - (weights >> 24);

    private static uint Bytes(Vector4 shares)
    {
        shares = Vector4.Clamp(shares, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)shares.X | (uint)shares.Y << 8 | (uint)shares.Z << 16 | (uint)shares.W << 24;
    }
}
