using System.Numerics;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Stages;

/// <summary>Places and colours in which a stage is drawn for debugging. Colours are red, green, blue and alpha.</summary>
public static class CrowdixUtils
{
    /// <param name="z">The height.</param>
    public static Vector3 V3(Vector2D xy, float z) => new(xy.X, z, xy.Y);

    public static Vector2D V2(Vector3 place) => CrowdixBridge.V2(place);
    public static Vector2D V2(Vector2 point) => new(point.X, point.Y);
    public static Vector3 UpsidePosV3(Body body) => V3(body.Center, 1);
    public static Vector3 DirV3(Body body) => V3(body.Direction, 0);

    /// <summary>The hue says where it goes, the saturation how fast, the brightness how it spins.</summary>
    public static Vector4 VelocityColor(Body body) => ToColor(Colour.FromHSV(
        Colour.HueFromVector(body.Velocity), (body.Velocity.Length - 1) * 0.2f,
        CgMath.SaturateSigned(Math.Abs(body.AngularVelocity) * 0.25f) * 0.3f + 0.7f, 1));

    public static Vector4 ToColor(Colour colour) => new(colour.R, colour.G, colour.B, 1);

    /// <param name="t">From 0 to 1.</param>
    public static Vector4 LerpRedGreen(float t) => new(CgMath.Saturate(2 - 2 * t), CgMath.Saturate(2 * t), 0, 1);

    /// <param name="t">Green at 0, red at 1, blue at -1.</param>
    public static Vector4 LerpGreenRedBlue(float t) =>
        new(CgMath.Saturate(2 * t), CgMath.Saturate(2 - 2 * Math.Abs(t)), CgMath.Saturate(-2 * t), 1);
}
