/*
 * Builds low plants, rocks, a butterfly and flower beds as ClayModels, fresh on each call. Hedge,
 * Bush and the rocks are made of limbs and balls that overlap and have a Blend; the others add
 * separate solids. Nothing is random: loops take the angle from the index and vary shade or size
 * by its remainder, so a recipe gives the same shape each time. MathF.SinCos returns the sine
 * first, so with x as sine and z as cosine, angle 0 points along +z. Flower is shared by the bed,
 * the strip and the lily pad.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>What grows low, and the rocks between.</summary>
public static class Plants
{
    /// <summary>A clipped hedge, one cell long.</summary>
    public static ClayModel Hedge() => new ClayModel("hedge") { Sway = 0.3f, Markings = new(Pattern.Leaves, 0xB9DF6B, 11), Blend = 0.06f }
        .Limb(new(-0.34f, 0.2f, 0), new(0.34f, 0.2f, 0), 0.19f, 0.19f, Palette.Hedge.Marked)
        .Limb(new(-0.33f, 0.34f, 0), new(0.33f, 0.34f, 0), 0.175f, 0.175f, Palette.Hedge.Times(1.1f).Marked);

    /// <summary>
    /// Each ball reaches a little below y = 0 (0.2 - 0.27 = -0.07 for the middle one), so the bush
    /// meets the ground without a gap.
    /// </summary>
    public static ClayModel Bush() => new ClayModel("bush") { Sway = 1, Markings = new(Pattern.Leaves, 0xD7EA7C, 10.5f), Blend = 0.07f }
        .Ball(new(0, 0.2f, 0), 0.27f, Oakleaf.Times(0.95f).Marked)
        .Ball(new(0.22f, 0.15f, 0.06f), 0.19f, Oakleaf.Marked).Ball(new(-0.2f, 0.14f, 0.09f), 0.2f, Oakleaf.Times(1.08f).Marked);

    /// <summary>A round bed: a rim of stones, soil, and rings of flowers.</summary>
    public static ClayModel FlowerBed(Paint inner, Paint outer)
    {
        var model = new ClayModel("flower bed") { Sway = 1 }.Add(new Lathe(Soil, 14, new(0.42f, 0), new(0.40f, 0.07f), new(0.2f, 0.12f), new(0, 0.13f)));
        for (var i = 0; i < 12; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 12);
            // The shade cycles through 0.96, 1.03 and 1.10. As 12 is a multiple of 3, the cycle
            // closes and no two neighbouring stones match. At 0.43 the stones cover the soil's
            // edge at 0.42.
            model.Add(Lathe.Ball(Stone.Times(0.96f + i % 3 * 0.07f), 0.085f, 6, 4).Scaled(1.1f, 0.9f, 1.1f)
                .At(x * 0.43f, 0.03f, z * 0.43f));
        }
        // Rings run from the rim inwards and rise from 0.17 to 0.27, so the inner flowers show
        // above the outer ones. The last entry is a single flower in the middle: radius 0 cancels
        // its angle.
        foreach (var (count, radius, height, paint) in new[] { (10, 0.30f, 0.17f, outer), (6, 0.16f, 0.22f, inner), (1, 0f, 0.27f, inner) })
            for (var i = 0; i < count; i++)
            {
                // The half step shifts each ring: ten flowers start at 18 degrees, six at 30.
                var (x, z) = MathF.SinCos((i + 0.5f) * MathF.Tau / count);
                model.Add(Flower(paint.Times(0.95f + i % 3 * 0.06f), new(x * radius, height + i % 2 * 0.02f, z * radius), 0.062f));
            }
        return model;
    }

    /// <summary>A strip of tulips, one cell long.</summary>
    public static ClayModel FlowerStrip(string name, Paint first, Paint second)
    {
        var model = new ClayModel(name) { Sway = 1 }.Add(new Box(Soil, 0.96f, 0.07f, 0.34f, 0.03f));
        // Seven columns 0.14 apart run from x = -0.42 to 0.42, within the soil's 0.96. The parity
        // of i + row lays the two paints out like a chessboard.
        for (var i = 0; i < 7; i++)
            for (var row = 0; row < 2; row++)
                model.Add(Flower(
                    (i + row) % 2 == 0 ? first : second, new(-0.42f + i * 0.14f, 0.20f + (i * 3 + row) % 3 * 0.02f, -0.08f + row * 0.16f),
                    0.058f));
        return model;
    }

    /// <summary>
    /// The point given is the blossom's, not the foot's. The green cone subtracts at.Y again, so
    /// its foot stands at height 0.06 however tall the flower is, which is inside the soil of both
    /// beds. The order of the array matters, as LilyPad takes only the blossom, by index 1.
    /// </summary>
    private static Solid[] Flower(Paint paint, Vector3 at, float size) =>
        [
            new Lathe(Leaf, 5, new(size * 1.1f, -at.Y + 0.06f), new(0.015f, -0.01f)).At(at),
            new Lathe(paint, 6, new(0.01f, -size * 0.5f), new(size, size * 0.25f), new(size * 0.55f, size * 0.55f), new(0, size * 0.3f))
                .At(at)];

    /// <summary>
    /// Without parameters, it fits the recipe table in Scattered as it stands.
    /// </summary>
    public static ClayModel Rock() => Rock("rock", Stone);

    public static ClayModel Rock(string name, Paint paint) =>
        new ClayModel(name) { Blend = 0.05f, Markings = new(Pattern.Facets, paint.Times(1.18f), 4) }
        .Limb(new(-0.16f, 0.1f, 0), new(0.1f, 0.16f, 0.03f), 0.25f, 0.27f, paint.Marked, thin: new(0, 0.85f, 0))
        .Ball(new(0.30f, 0.07f, 0.12f), 0.16f, paint.Marked).Ball(new(-0.18f, 0.06f, 0.24f), 0.12f, paint.Marked);

    /// <summary>A flat rock that lions like to lie on.</summary>
    public static ClayModel SunRock() => new ClayModel("sun rock") { Blend = 0.06f, Markings = new(Pattern.Facets, 0xF0D9B2, 2.6f) }
        .Limb(new(-0.40f, 0, 0), new(0.42f, 0.05f, 0.08f), 0.7f, 0.62f, SunStone.Marked, thin: new(0, 0.5f, 0))
        .Ball(new(-0.35f, 0.28f, 0.1f), 0.4f, SunStone.Marked, thin: new(0, 0.6f, 0)).Ball(new(-1.0f, 0.02f, 0.4f), 0.24f, SunStone.Marked)
        .Ball(new(0.95f, 0.02f, 0.5f), 0.22f, SunStone.Marked);

    public static ClayModel Reeds()
    {
        var model = new ClayModel("reeds") { Sway = 2 }.Bone("stalks");
        for (var i = 0; i < 9; i++)
        {
            // 2.4 radians is about 137.5 degrees, the golden angle, so successive stalks spread
            // round the clump without lining up, while the radius grows from 0.03 to 0.126.
            var (x, z) = MathF.SinCos(i * 2.4f);
            var root = new Vector3(x, 0, z) * (0.03f + i * 0.012f);
            model.Add(Features.Leaf(
                Leaf.Times(0.8f + i % 3 * 0.12f), root, root + new Vector3(x * 0.14f, 0.38f + i % 4 * 0.07f, z * 0.14f), 0.055f, sides: 4));
            // Stalks 0, 3 and 6 also get a stem with a thick head. The head starts at 0.5, below
            // the stem's end at 0.55, so the two overlap.
            if (i % 3 == 0)
                model.Add(
                    Lathe.Rod(Leaf, root, root + new Vector3(x * 0.03f, 0.55f, z * 0.03f), 0.01f, 0.01f, 4),
                    Lathe.Rod(
                        Walnut, root + new Vector3(x * 0.03f, 0.5f, z * 0.03f), root + new Vector3(x * 0.035f, 0.64f, z * 0.035f), 0.03f,
                        0.03f, 6));
        }
        return model;
    }

    public static ClayModel Bamboo()
    {
        var model = new ClayModel("bamboo") { Sway = 2 }.Bone("stalks");
        for (var i = 0; i < 6; i++)
        {
            var (x, z) = MathF.SinCos(i * 2.4f);
            // Tips lie farther out than roots, so the canes lean outwards, the outer ones more:
            // the first goes from 0.06 to 0.128, the last from 0.235 to 0.488.
            var (root, tip) = (
                new Vector3(x, 0, z) * (0.06f + i * 0.035f),
                new Vector3(x * 1.6f, 0, z * 1.6f) * (0.08f + i * 0.045f) + new Vector3(0, 1.15f + i % 3 * 0.25f, 0));
            model.Add(Lathe.Rod(Leaf.Times(1.1f), root, tip, 0.034f, 0.024f, 5));
            for (var leaf = 0; leaf < 4; leaf++)
            {
                var (lx, lz) = MathF.SinCos(i + leaf * 1.7f);
                // The shares are 0.55, 0.69, 0.83 and 0.97. Vector3.Lerp does not clamp, so a
                // fifth leaf, at 1.11, would float beyond the tip.
                var at = Vector3.Lerp(root, tip, 0.55f + leaf * 0.14f);
                model.Add(Features.Leaf(
                    Palmleaf.Times(1f + leaf * 0.08f), at, at + new Vector3(lx * 0.26f, -0.05f, lz * 0.26f), 0.09f, sides: 4));
            }
        }
        return model;
    }

    public static ClayModel Pebbles()
    {
        var model = new ClayModel("pebbles");
        for (var i = 0; i < 4; i++)
        {
            var (x, z) = MathF.SinCos(i * 2.1f);
            // The factor i puts the first pebble in the middle and each later one farther out,
            // while the radius shrinks from 0.045 to 0.027.
            model.Add(Lathe.Ball(Stone.Towards(Sand, 0.4f).Times(0.95f + i * 0.04f), 0.045f - i * 0.006f, 6, 4)
                .Scaled(1.3f, 0.7f, 1).At(x * 0.06f * i, 0.01f, z * 0.07f * i));
        }
        return model;
    }

    public static ClayModel Butterfly(string name, Paint paint) =>
        new ClayModel(name) { Airy = true }.Add(
            Lathe.Rod(Ink, new(0, 0, -0.03f), new(0, 0.01f, 0.03f), 0.007f, 0.007f, 4),
            Features.Leaf(paint, default, new(0.085f, 0.055f, 0.03f), 0.085f, sides: 4),
            Features.Leaf(paint, default, new(-0.085f, 0.055f, 0.03f), 0.085f, sides: 4));

    public static ClayModel LilyPad() =>
        new ClayModel("lily pad")
            .Add(
                new Lathe(0x6DBE5A, 12, new(0.19f, 0), new(0.18f, 0.012f), new(0, 0.008f)),
                new Lathe(0x86CF6B, 10, new(0.11f, 0), new(0.10f, 0.012f), new(0, 0.008f)).At(0.25f, 0, 0.12f))
        .Add(Flower(Blossom, new(0.03f, 0.05f, 0.02f), 0.07f)[1]);

    /// <summary>Five blades of grass, the cheapest thing there is.</summary>
    public static ClayModel Tuft(string name, Paint paint)
    {
        var model = new ClayModel(name) { Airy = true, Sway = 4 };
        for (var i = 0; i < 5; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 5);
            // The lean of 24 degrees is split between nod and tilt by the blade's direction: blade
            // 0, with x = 0 and z = 1, only nods.
            model.Add(new Lathe(paint.Times(0.9f + i % 3 * 0.12f), 3, new(0.028f, 0), new(0, 0.17f + i % 2 * 0.05f))
                .Turned(nod: z * 24, tilt: -x * 24).At(x * 0.03f, 0, z * 0.03f));
        }
        return model;
    }

    public static ClayModel Daisies(string name, Paint paint)
    {
        var model = new ClayModel(name) { Airy = true, Sway = 4 };
        for (var i = 0; i < 4; i++)
        {
            var (x, z) = MathF.SinCos(i * 1.9f);
            // Multiplication comes first and is in floats, so dividing by 3 does not truncate: the
            // x factor grows through 0.04, 0.08, 0.12 and 0.16, while z keeps 0.12.
            model.Add(new Lathe(paint, 5, new(0.012f, 0), new(0.034f, 0.015f), new(0, 0.022f))
                .At(x * 0.12f * (i + 1) / 3, 0.05f, z * 0.12f));
        }
        return model;
    }
}
