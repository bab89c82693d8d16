using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Small parts that many recipes share.</summary>
public static class Features
{
    /// <summary>A point on a ball, by degrees to the side and upward from straight ahead.</summary>
    public static Vector3 OnBall(Vector3 middle, float radius, float turn, float lift)
    {
        var (sideways, upward) = (turn * MathF.PI / 180, lift * MathF.PI / 180);
        return middle + radius * new Vector3(
            MathF.Sin(sideways) * MathF.Cos(upward), MathF.Sin(upward), MathF.Cos(sideways) * MathF.Cos(upward));
    }

    /// <summary>The place on the clay that lies in a direction, by degrees to the side and upward from straight ahead.</summary>
    public static Vector3 OnSkin(ClayModel model, Vector3 middle, float turn, float lift)
    {
        var clay = new Lump([.. model.Limbs]);
        var way = OnBall(default, 1, turn, lift);
        var (point, steps) = (middle, 0);
        while (clay.DistanceTo(point) is < -0.0005f and var inside && steps++ < 60) point -= way * inside;
        return point;
    }

    /// <summary>
    /// Dark shiny eyes with a spark of light toward the sky; the spark is what makes them look alive. They hang on a bone of their own:
    /// when it shrinks, they sink into the head and the closed lids appear.
    /// </summary>
    public static void Eyes(
        ClayModel model, Vector3 head, float size, float turn, float lift, Paint? eyes = null, Paint? ring = null)
    {
        model.On("head");
        foreach (var (_, x) in ClayModel.Sides)
        {
            var across = size / Vector3.Distance(OnSkin(model, head, x * turn, lift), head) * 180 / MathF.PI;
            var middle = LidAt(0, -0.25f);
            foreach (var end in (ReadOnlySpan<float>)[-0.75f, 0.75f])
                model.Add(Lathe.Rod(Palette.Ink, middle, LidAt(end, 0.1f), size * 0.13f, size * 0.1f, 4));

            // No head is a ball, so each end lies on its own place on the skin.
            Vector3 LidAt(float sideways, float upward)
            {
                var (aside, up) = (x * turn + sideways * across, lift + upward * across);
                return OnSkin(model, head, aside, up) + OnBall(default, size * 0.1f, aside, up);
            }
        }
        model.Bone("eyes", "head", head);
        foreach (var (_, x) in ClayModel.Sides)
        {
            var skin = OnSkin(model, head, x * turn, lift);
            var eye = skin - OnBall(default, size * 0.2f, x * turn, lift);
            if (ring is { } paint)
                model.Add(Lathe.Ball(paint, size * 1.4f, 10, 6).Scaled(1, 1, 0.4f).Turned(nod: -lift).Turned(turn: x * turn).At(skin));
            model.Add(Lathe.Ball((eyes ?? Palette.Ink).Shiny, size, 9, 6).Scaled(0.92f, 1.12f, 0.92f).At(eye),
                Lathe.Ball(Palette.Snow, size * 0.36f, 6, 4).At(eye + new Vector3(-0.22f, 0.62f, 0.62f) * size));
        }
    }

    /// <summary>Two short strokes that meet below the nose.</summary>
    public static void Smile(ClayModel model, Paint paint, Vector3 middle, float width)
    {
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(Lathe.Rod(paint, middle, middle + new Vector3(x * 0.5f, 0.22f, -0.16f) * width, width * 0.10f, width * 0.07f, 5));
    }

    /// <summary>
    /// A flat leaf from its stalk to its tip; also ears and wings. It is thin in the direction that it faces, by default upward.
    /// </summary>
    public static Solid Leaf(
        Paint paint, Vector3 from, Vector3 to, float width, Vector3? facing = null, float thickness = 0.22f, bool round = false,
        int sides = 6)
    {
        var length = Vector3.Distance(from, to);
        var along = (to - from) / length;
        var across = Vector3.Normalize(Vector3.Cross(facing ?? Vector3.UnitY, along));
        var flat = Vector3.Cross(along, across);
        Vector2[] outline = round
            ? [new(0.20f, 0), new(0.40f, 0.12f), new(0.5f, 0.38f), new(0.49f, 0.62f), new(0.33f, 0.88f), new(0, 1)]
            : [new(0, 0), new(0.34f, 0.12f), new(0.48f, 0.3f), new(0.48f, 0.5f), new(0.34f, 0.74f), new(0.14f, 0.93f), new(0, 1)];
        return new Lathe(paint, sides, outline)
        {
            Round = true,
            Place = new Matrix4x4(
                across.X * width, across.Y * width, across.Z * width, 0, along.X * length, along.Y * length, along.Z * length, 0,
                flat.X * width * thickness, flat.Y * width * thickness, flat.Z * width * thickness, 0, from.X, from.Y, from.Z, 1),
        };
    }

    /// <summary>A piece of a tail: open at its ends, so that the next one goes on without a seam.</summary>
    public static Solid Tube(Paint paint, Vector3 from, Vector3 to, float radius, float endRadius, bool closed, int sides = 8)
    {
        var length = Vector3.Distance(from, to);
        return (Lathe)Lathe.Rod(paint, from, to, radius, endRadius) with
        {
            Sides = sides,
            Outline = closed
                ?
                [
                    new(radius, -radius * 0.3f), new(endRadius, length), new(endRadius * 0.75f, length + endRadius * 0.5f),
                    new(0, length + endRadius * 0.8f),
                ]
                : [new(radius, -radius * 0.3f), new(endRadius, length)],
        };
    }

    /// <summary>A row of tufts, such as the mane of a zebra.</summary>
    public static void Mane(ClayModel model, Paint paint, Vector3 from, Vector3 to, Vector3 outward, float size, int tufts = 6)
    {
        for (var i = 0; i < tufts; i++)
        {
            var root = Vector3.Lerp(from, to, (float)i / (tufts - 1));
            model.Add(Leaf(
                paint.Times(i % 2 == 0 ? 1.15f : 0.95f), root - outward * size * 0.5f, root + outward * size, size * 1.4f, Vector3.UnitX,
                0.45f, true, 4));
        }
    }
}
