/*
 * Builds the clay models of the park's trees, a new one on each call. Oak, cherry, birch and
 * acacia are lists of measures for Broadleaf, which makes a trunk, branches and a crown of round
 * puffs; fir and palm are put together by themselves. Shapes go to the bone that was opened last,
 * so the trunk has to be finished before the crown is begun, or its parts would sway along.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Trees have one bone for the trunk and one for the crown, which sways in the wind.</summary>
public static class Trees
{
    public static ClayModel Oak() =>
        Broadleaf(
            "oak", Palette.Oak, Oakleaf, 0xC9E265, 0.13f, 0.75f, (0, 1.58f, 0, 0.60f), (0.54f, 1.34f, 0.14f, 0.38f),
            (-0.52f, 1.40f, -0.14f, 0.40f), (0.08f, 1.30f, 0.55f, 0.38f), (-0.08f, 1.38f, -0.55f, 0.38f), (0.30f, 1.90f, 0.16f, 0.36f),
            (-0.28f, 1.94f, -0.04f, 0.37f));

    public static ClayModel Cherry() =>
        Broadleaf(
            "cherry tree", Walnut, Blossom, Snow, 0.10f, 0.65f, (0, 1.30f, 0, 0.46f), (0.46f, 1.18f, 0.08f, 0.31f),
            (-0.45f, 1.22f, 0.10f, 0.32f), (0.0f, 1.16f, -0.46f, 0.31f), (0.05f, 1.14f, 0.47f, 0.30f), (0.20f, 1.56f, 0.06f, 0.30f),
            (-0.20f, 1.60f, -0.05f, 0.29f));

    public static ClayModel Birch()
    {
        var model = Broadleaf("birch", Snow, Birchleaf, 0xF4EE86, 0.075f, 1.0f,
            (0, 1.5f, 0, 0.40f), (0.16f, 1.2f, 0.1f, 0.30f), (-0.17f, 1.3f, -0.06f, 0.30f), (0.02f, 1.95f, 0, 0.32f), (0, 2.25f, 0, 0.2f));
        // Broadleaf leaves the crown open; without going back, the dark marks of the bark would
        // move with the leaves.
        model.On("trunk");
        foreach (var (height, turn) in new[] { (0.2f, 30f), (0.38f, 200f), (0.55f, 330f), (0.7f, 120f), (0.86f, 230f), (0.3f, 260f) })
            model.Add(new Box(Ink.Times(1.6f), 0.07f, 0.022f, 0.02f, 0).At(0, height, -0.068f + height * 0.012f).Turned(turn: turn));
        return model;
    }

    public static ClayModel Fir()
    {
        var model = new ClayModel("fir") { Sway = 1, Markings = new(Pattern.Leaves, 0x8CCB77, 8) };
        model.Bone("trunk").Add(Lathe.Post(Walnut, 0.11f, 0.5f)).Bone("crown", "trunk", new(0, 0.4f, 0));
        for (var tier = 0; tier < 4; tier++)
        {
            // Tiers start 0.42 apart but are 0.72 high, so each reaches 0.30 into the next and the
            // top is at 1.68 + 0.72 = 2.40. The radius goes from 0.60 down to 0.21; a sixth tier
            // would get a negative one.
            var (height, radius) = (0.42f + tier * 0.42f, 0.60f - tier * 0.13f);
            var paint = Palette.Fir.Times(0.9f + tier * 0.09f).Marked;
            model.Add(new Lathe(
                paint, 11, new(0, 0.10f), new(radius * 0.9f, 0), new(radius * 0.86f, 0.09f), new(radius * 0.45f, 0.42f), new(0, 0.72f))
                .At(0, height, 0));
            for (var i = 0; i < 9; i++)
            {
                // Nine leaves are 40 degrees apart. Half a step more per tier puts them over the
                // gaps of the tier below.
                var (x, z) = MathF.SinCos((i + tier * 0.5f) * MathF.Tau / 9);
                model.Add(Features.Leaf(
                    paint, new(x * radius * 0.6f, height + 0.17f, z * radius * 0.6f),
                    new(x * radius * 1.16f, height - 0.07f, z * radius * 1.16f), 0.27f - tier * 0.03f, thickness: 0.4f, sides: 3));
            }
        }
        return model;
    }

    public static ClayModel Acacia() =>
        Broadleaf(
            "acacia", Walnut.Times(1.1f), Palette.Acacia, 0xE0DC7A, 0.10f, 1.25f, (0, 1.72f, 0, 0.62f), (0.55f, 1.60f, 0.12f, 0.42f),
            (-0.55f, 1.64f, -0.05f, 0.44f), (0.05f, 1.6f, 0.50f, 0.38f), (0, 1.62f, -0.5f, 0.38f));

    public static ClayModel Palm()
    {
        var model = new ClayModel("palm") { Sway = 2 }.Bone("trunk");
        // Has to equal Bent(1), or the crown comes off the trunk.
        var top = new Vector3(0.22f, 1.65f, 0.05f);
        for (var i = 0; i < 7; i++)
        {
            // Each piece starts wider than the one below it ends, 0.098 on 0.088 for the second,
            // which leaves rings along the trunk.
            var (from, to) = (Bent(i / 7f), Bent((i + 1) / 7f));
            model.Add(Lathe.Rod(Driftwood.Times(i % 2 == 0 ? 0.86f : 0.95f), from, to, 0.105f - i * 0.007f, 0.088f - i * 0.006f, 8));
        }
        model.Bone("crown", "trunk", top);
        for (var i = 0; i < 9; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 9 + 0.2f);
            var out1 = top + new Vector3(x * 0.46f, 0.16f + i % 2 * 0.07f, z * 0.46f);
            var out2 = top + new Vector3(x * 0.92f, -0.20f + i % 3 * 0.06f, z * 0.92f);
            // The inner leaf goes a quarter beyond out1 and the outer one starts at 0.8 of the way
            // there, so they overlap and look like one frond that bends down.
            model.Add(
                Features.Leaf(Palmleaf.Times(0.95f + i % 3 * 0.08f), top, out1 + (out1 - top) * 0.25f, 0.26f),
                Features.Leaf(Palmleaf.Times(1.1f + i % 3 * 0.06f), top + (out1 - top) * 0.8f, out2, 0.25f));
        }
        return model.Add(
            Lathe.Ball(Walnut, 0.075f, 7, 5).At(top + new Vector3(0.09f, -0.05f, 0.04f)),
            Lathe.Ball(Walnut, 0.075f, 7, 5).At(top + new Vector3(-0.06f, -0.06f, 0.08f)),
            Lathe.Ball(Walnut, 0.07f, 7, 5).At(top + new Vector3(0, -0.05f, -0.09f)));

        // The square makes it lean more towards the top: halfway up it is only 0.055 to the side,
        // at the end 0.22.
        static Vector3 Bent(float share) => new(0.22f * share * share, 1.65f * share, 0.05f * share);
    }

    /// <summary>
    /// The order of the crown counts: the middle puff comes first, and the next three get a branch.
    /// An empty crown throws in Min.
    /// </summary>
    private static ClayModel Broadleaf(
        string name, Paint bark, Paint leaves, Paint tips, float girth, float fork,
            params (float X, float Y, float Z, float Radius)[] crown)
    {
        var model = new ClayModel(name) { Sway = 1, Markings = new(Pattern.Leaves, tips, 9), Blend = 0.07f };
        // The foot starts below the ground, so no gap shows, and the top ends inside the middle
        // puff: the oak's trunk goes to 1.05, its puff begins at 0.98.
        model.Bone("trunk")
            .Add(new Lathe(
                bark, 8, new(girth * 1.75f, -0.02f), new(girth * 1.25f, 0.10f), new(girth, 0.35f), new(girth * 0.85f, fork),
                new(girth * 0.7f, fork + 0.3f)));
        var lowest = crown.Min(puff => puff.Y);
        var highest = crown.Max(puff => puff.Y);
        // Branches start inside the trunk, a little below the fork, and stop short of the puff's
        // middle, so both ends are hidden.
        foreach (var (x, y, z, radius) in crown.Skip(1).Take(3))
            model.Add(Lathe.Rod(bark, new(0, fork * 0.85f, 0), new(x * 0.7f, y - radius * 0.3f, z * 0.7f), girth * 0.65f, girth * 0.4f, 5));
        model.Bone("crown", "trunk", new(0, fork, 0));
        // The name decides the shape here: an acacia called otherwise would lose its flat crown.
        var flat = name == "acacia" ? new Vector3(0, 0.45f, 0) : default;
        // Higher puffs are brighter, from 0.84 to nearly 1.12; the oak's middle one gets 0.84 +
        // 0.28 * 0.28 / 0.65 = 0.96. The 0.01 prevents a division by zero when all are at one
        // height.
        foreach (var (x, y, z, radius) in crown)
            model.Ball(new(x, y, z), radius, leaves.Times(0.84f + 0.28f * (y - lowest) / (highest - lowest + 0.01f)).Marked, thin: flat);
        return model;
    }
}
