/*
 * Holds a colour as four floats and converts it to and from bytes, packed integers, hex text and
 * hue, saturation and brightness. Arithmetic leaves the channels unclamped, so sums and
 * differences may run out of range; Byte cuts them to 0 to 1 on the way out, and FromHSV clamps
 * its inputs other than alpha. Only the channels are stored: hue, saturation and brightness are
 * worked out from them at each read, and their setters rebuild the whole colour through SetHSV.
 */
using System.Globalization;

namespace Halvorn.Fennic.Motion.Geometry;

/// <summary>A colour to reckon with, for drawings of the simulation. Its channels are meant from 0 to 1, but not held there.</summary>
public record struct Colour(float R, float G, float B, float A)
{
    public static readonly Colour Transparent = new(0, 0, 0, 0), White = new(1, 1, 1, 1), Black = new(0, 0, 0, 1);
    public static readonly Colour Red = new(1, 0, 0, 1), Green = new(0, 1, 0, 1), Blue = new(0, 0, 1, 1);
    public static readonly Colour Cyan = new(0, 1, 1, 1), Magenta = new(1, 0, 1, 1), Yellow = new(1, 1, 0, 1);
    /// <summary>
    /// Grey reads as 127 in its colour bytes, since Byte cuts off the fraction of 0.5 * 255 =
    /// 127.5.
    /// </summary>
    public static readonly Colour Grey = new(0.5f, 0.5f, 0.5f, 1), Orange = new(1, 0.7f, 0.1f, 1);

    /// <param name="packed">0xAARRGGBB.</param>
    public Colour(uint packed) : this(Channel(packed >> 16), Channel(packed >> 8), Channel(packed), Channel(packed >> 24)) { }

    /// <summary>White.</summary>
    public Colour(float alpha) : this(1, 1, 1, alpha) { }

    public static Colour FromHSV(float hue, float saturation, float value, float alpha)
    {
        // A hue of 1 gives 6 sixths and falls to the last case with x = 0, which is red again, as
        // for hue 0.
        float sixths = CgMath.Saturate(hue) * 6, brightness = CgMath.Saturate(value);
        // The middle channel x rises and falls between the pure hues: hue 1/12 is half a sixth, so
        // x = chroma * (1 - |0.5 - 1|), half the chroma.
        float chroma = CgMath.Saturate(saturation) * brightness, x = chroma * (1 - MathF.Abs(sixths % 2 - 1)), grey = brightness - chroma;
        var (r, g, b) = (int)sixths switch
        {
            0 => (chroma, x, 0f),
            1 => (x, chroma, 0f),
            2 => (0f, chroma, x),
            3 => (0f, x, chroma),
            4 => (x, 0f, chroma),
            _ => (chroma, 0f, x),
        };
        return new(grey + r, grey + g, grey + b, alpha);
    }

    /// <summary>Reads "#RRGGBB"; a text of another length is transparent.</summary>
    public static Colour FromHexString(string? color) => color is { Length: 7 }
        ? new(0xFF000000 | uint.Parse(color.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture))
        : Transparent;

    /// <summary>Gives each direction its own hue.</summary>
    public static float HueFromVector(Vector2D v) => Angle.NormalizeRad2(v.PolarAngleRadian - Angle.HalfPI) / Angle.TwoPI;

    public byte RedByte { readonly get => Byte(R); set => R = Channel(value); }
    public byte GreenByte { readonly get => Byte(G); set => G = Channel(value); }
    public byte BlueByte { readonly get => Byte(B); set => B = Channel(value); }
    public byte AlphaByte { readonly get => Byte(A); set => A = Channel(value); }

    /// <summary>Packed as 0xAARRGGBB.</summary>
    public uint RGBA
    {
        // An alpha of 128 or more reaches the sign bit of the int, and the cast keeps the bits:
        // opaque red gives 0xFFFF0000.
        readonly get => (uint)(AlphaByte << 24 | RedByte << 16 | GreenByte << 8 | BlueByte);
        set => this = new(value);
    }

    /// <summary>From 0 to 1; no number for a grey. Setting it, the saturation or the brightness makes the colour opaque.</summary>
    public float Hue
    {
        readonly get
        {
            const float Sixth = 1f / 6;
            var chroma = Brighness - Darkest;
            // For a grey this is 0 / 0, the NaN that HueOrRed looks for. Where G < B the quotient
            // is negative and 1 brings it back into range: magenta gives -1/6 + 1 = 5/6.
            if (Brighness == R) return (G - B) * Sixth / chroma + (G < B ? 1 : 0);
            return Brighness == G ? (B - R) * Sixth / chroma + 1f / 3 : (R - G) * Sixth / chroma + 2f / 3;
        }
        // A grey stays grey, since its saturation of 0 is carried over.
        set => SetHSV(value, Saturation, Brighness, 1);
    }

    public float Saturation
    {
        // Black would divide 0 by 0, so it counts as unsaturated.
        readonly get => Brighness == 0 ? 0 : 1 - Darkest / Brighness;
        set => SetHSV(HueOrRed, value, Brighness, 1);
    }

    public float Brighness
    {
        readonly get => MathF.Max(R, MathF.Max(G, B));
        // Setting 0 gives black and loses hue and saturation, so raising it again yields a grey.
        set => SetHSV(HueOrRed, Saturation, value, 1);
    }

    private readonly float Darkest => MathF.Min(R, MathF.Min(G, B));
    /// <summary>
    /// Keeps the NaN of a grey out of FromHSV; raising the saturation of a grey therefore turns it
    /// red.
    /// </summary>
    private readonly float HueOrRed => float.IsNaN(Hue) ? 0 : Hue;

    public void SetHSV(float hue, float saturation, float brightness, float alpha) => this = FromHSV(hue, saturation, brightness, alpha);

    /// <summary>
    /// Alpha is negated too, so White - Red is (0, 1, 1, 0).
    /// </summary>
    public static Colour operator -(Colour c) => c * -1;
    public static Colour operator +(Colour a, Colour b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);
    public static Colour operator -(Colour a, Colour b) => a + -b;
    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Colour operator /(Colour a, Colour b) => new(a.R / b.R, a.G / b.G, a.B / b.B, a.A / b.A);
    public static Colour operator *(Colour c, float factor) => c * new Colour(factor, factor, factor, factor);
    public static Colour operator /(Colour c, float divisor) => c / new Colour(divisor, divisor, divisor, divisor);

    /// <summary>
    /// Alpha is dropped, so FromHexString reads the text back as opaque.
    /// </summary>
    public readonly string ToHexString() => $"#{RedByte:X2}{GreenByte:X2}{BlueByte:X2}";
    public override readonly string ToString() => $"(r={RedByte}, g={GreenByte}, b={BlueByte}, a={AlphaByte})";

    /// <summary>
    /// The cast keeps the lowest eight bits, so callers shift without masking: 0x80FF0000 &gt;&gt;
    /// 16 is 0x80FF, which gives 0xFF and so 1.
    /// </summary>
    private static float Channel(uint lowestByte) => (byte)lowestByte / 255f;
    private static byte Byte(float channel) => (byte)(CgMath.Saturate(channel) * 255.0);
}
