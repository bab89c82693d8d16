/*
 * Builds path furniture, from benches and lamps to the fountain, each as a ClayModel put together
 * anew from solids with y = 0 as the ground. Parts that touch are mostly sunk into each other a
 * little, so a change to one height or radius often needs its neighbour changed too. Pairs come
 * from loops over ClayModel.Sides, and rings from MathF.SinCos. Arrow serves only Signpost, and
 * Crate alone takes its size from the caller.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>The small things beside the paths.</summary>
public static class Props
{
    public static ClayModel Bench()
    {
        var model = new ClayModel("bench");
        // The planks are 0.095 deep and 0.11 apart, which leaves gaps of 0.015.
        for (var i = 0; i < 3; i++)
            model.Add(new Box(Oak.Times(1.0f + i * 0.05f), 0.92f, 0.04f, 0.095f, 0.012f).At(0, 0.23f, -0.08f + i * 0.11f));
        // The upper board moves back by a quarter of its extra height, to z = -0.1975. That keeps
        // it on the rear posts, which nod 10 degrees and are at about -0.199 there.
        foreach (var height in (ReadOnlySpan<float>)[0.34f, 0.45f])
            model.Add(new Box(Oak.Times(1.08f), 0.92f, 0.085f, 0.04f, 0.012f)
                .Turned(nod: -12).At(0, height, -0.17f - (height - 0.34f) * 0.25f));
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(
                new Box(Iron, 0.05f, 0.24f, 0.06f, 0).At(x * 0.36f, 0, 0.12f),
                new Box(Iron, 0.05f, 0.52f, 0.05f, 0).Turned(nod: -10).At(x * 0.36f, 0, -0.12f));
        return model;
    }

    /// <summary>Covers a number of cells. It stands for what has no model yet.</summary>
    public static ClayModel Crate(int width, int depth)
    {
        const float margin = 0.12f, plank = 0.07f;
        // A crate of 2 x 3 cells is 1.76 wide, 2.76 deep and 0.75 high, the height following the
        // shorter side. Both counts have to be at least 1, as 0 would give a size of -0.24.
        var (wide, deep, high) = (width - 2 * margin, depth - 2 * margin, 0.55f + 0.1f * Math.Min(width, depth));
        var model = new ClayModel($"crate {width} x {depth}").Add(new Box(Driftwood, wide - plank, high - plank, deep - plank, 0.01f));
        foreach (var (_, x) in ClayModel.Sides)
        {
            // A post is two planks thick and its centre lies one plank inside the edge, so its
            // outer faces end flush with the crate.
            foreach (var (_, z) in ClayModel.Sides)
                model.Add(new Box(Oak, plank * 2, high, plank * 2, 0.02f).At(x * (wide / 2 - plank), 0, z * (deep / 2 - plank)));
            // Here the side's factor serves twice, as z for the planks along the width and as x
            // for those along the depth. The upper ones start one plank below the top to end level
            // with it.
            foreach (var y in (ReadOnlySpan<float>)[0, high - plank])
                model.Add(
                    new Box(Oak, wide, plank, plank, 0.01f).At(0, y, x * (deep - plank) / 2),
                    new Box(Oak, plank, plank, deep, 0.01f).At(x * (wide - plank) / 2, y, 0));
        }
        return model.Add(new Box(Coral, wide * 0.3f, 0.01f, 0.12f, 0).At(0, high - plank / 2, deep * 0.2f));
    }

    /// <summary>
    /// The globe spans 1.215 to 1.465, so it dips into the post's top at 1.24 and into the cap at
    /// 1.42, and no gap shows.
    /// </summary>
    public static ClayModel Lamp() =>
        new ClayModel("lamp")
            .Add(
                new Lathe(
                    Iron, 8, new(0.10f, 0), new(0.10f, 0.05f), new(0.06f, 0.12f), new(0.042f, 0.2f), new(0.036f, 1.18f), new(0.085f, 1.24f),
                    new(0, 1.24f)),
                Lathe.Ball(Cream.Lit, 0.125f, 10, 7).At(0, 1.34f, 0),
                new Lathe(Iron, 8, new(0, 0), new(0.13f, 0), new(0.04f, 0.07f), new(0, 0.10f)).At(0, 1.42f, 0));

    /// <summary>
    /// The iron ring starts at 0.29, just below the body's edge at 0.30, and is wider, so it hides
    /// that edge. Its profile then turns down and in to the axis, which closes the bin with a
    /// sunken lid.
    /// </summary>
    public static ClayModel Bin() =>
        new ClayModel("waste bin")
            .Add(
                new Lathe(Mint.Times(0.8f), 10, new(0.105f, 0), new(0.13f, 0.30f)) { Stripe = Mint.Times(0.9f) },
                new Lathe(Iron, 12, new(0.145f, 0.29f), new(0.145f, 0.33f), new(0.11f, 0.35f), new(0.09f, 0.3f), new(0, 0.3f)));

    /// <summary>
    /// The parasol is two surfaces: the striped top, listed from rim to axis, and a darker
    /// underside, listed from axis to rim. The table top ends at 0.36 + 0.05 = 0.41, the height at
    /// which the two cups stand.
    /// </summary>
    public static ClayModel TableWithParasol()
    {
        var model = new ClayModel("parasol table")
            .Add(
                Lathe.Post(Iron, 0.16f, 0.04f, 10),
                Lathe.Rod(Cream, new(0, 0, 0), new(0, 1.18f, 0), 0.024f, 0.024f),
                Lathe.Post(Cream, 0.31f, 0.05f, 14).At(0, 0.36f, 0),
                new Lathe(Sun, 12, new(0.70f, 0), new(0.71f, 0.04f), new(0.4f, 0.2f), new(0, 0.30f)) { Stripe = Cream }.At(0, 1.0f, 0),
                new Lathe(Sun.Times(0.8f), 12, new(0, 0.22f), new(0.70f, 0)).At(0, 0.99f, 0),
                Lathe.Ball(Coral, 0.045f, 8, 5).At(0, 1.33f, 0),
                new Lathe(Coral, 7, new(0.025f, 0), new(0.036f, 0.09f), new(0, 0.09f)).At(0.13f, 0.41f, 0.1f),
                new Lathe(Sky, 7, new(0.025f, 0), new(0.036f, 0.09f), new(0, 0.09f)).At(-0.14f, 0.41f, -0.04f));
        for (var i = 0; i < 3; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 3);
            // At 0.52 the stools, 0.12 in radius, stay clear of the table top's 0.31 and under the
            // parasol's 0.70.
            model.Add(Lathe.Post(Oak, 0.12f, 0.24f, 10).At(x * 0.52f, 0, z * 0.52f));
        }
        return model;
    }

    public static ClayModel Signpost() =>
        new ClayModel("signpost")
            .Add(Lathe.Post(Walnut, 0.04f, 1.0f), Arrow(Mint, 0.84f, 20), Arrow(Sun, 0.68f, 160), Arrow(Coral, 0.52f, 80));

    /// <summary>
    /// The outline starts at x = -0.08, behind the origin, so the board turns about the post and
    /// not about its end. Boards are 0.13 high and the signpost sets them 0.16 apart, so they do
    /// not touch at any turn.
    /// </summary>
    private static Solid Arrow(Paint paint, float height, float turn) =>
        new Slab(paint, 0.05f, new(-0.08f, -0.065f), new(0.28f, -0.065f), new(0.38f, 0), new(0.28f, 0.065f), new(-0.08f, 0.065f))
            .Turned(turn: turn).At(0, height, 0);

    /// <summary>A string of little flags between the two lamps of an avenue.</summary>
    public static ClayModel Bunting()
    {
        var model = new ClayModel("bunting");
        Paint[] colours = [Coral, Sun, Mint, Sky, Rose];
        const int flags = 10;
        for (var i = 0; i < flags; i++)
        {
            // The cast matters: i / flags in whole numbers would be 0 for each flag. Each piece of
            // string starts where the last one ended, and its flag hangs at the middle.
            var (from, to) = (Hanging((float)i / flags), Hanging((i + 1f) / flags));
            model.Add(Lathe.Rod(Cream, from, to, 0.008f, 0.008f, 3),
                new Slab(colours[i % 5], 0.032f, new(-0.1f, 0), new(0.1f, 0), new(0, -0.24f)).At((from + to) / 2));
        }
        return model;

        // A parabola: both ends are at 1.30, and the middle, with share 0.5, sags by 0.25 to 1.05.
        static Vector3 Hanging(float share) => new((share - 0.5f) * 2.84f, 1.30f - 1.0f * share * (1 - share), 0);
    }

    /// <summary>A platform between two trunks, with a beam above to hang on.</summary>
    public static ClayModel ClimbingFrame()
    {
        var model = new ClayModel("climbing frame")
            .Add(
                new Box(Oak, 1.0f, 0.06f, 0.5f, 0.02f).At(0, 0.66f, 0),
                Lathe.Rod(Driftwood.Times(0.9f), new(-0.62f, 1.36f, 0), new(0.66f, 1.42f, 0), 0.05f, 0.045f));
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(
                Lathe.Rod(Walnut, new(x * 0.46f, 0, 0), new(x * 0.5f, 1.5f, 0), 0.075f, 0.055f, 8),
                Lathe.Rod(Driftwood, new(x * 0.4f, 0.05f, 0.42f), new(x * 0.36f, 0.68f, 0.2f), 0.03f, 0.03f));
        // The rungs step back 0.06 for each 0.17 they rise, which follows the slanted poles set
        // above: at height 0.52 a pole is at z = 0.256 and the rung at 0.26.
        for (var i = 0; i < 3; i++)
            model.Add(Lathe.Rod(
                Driftwood, new(-0.38f, 0.18f + i * 0.17f, 0.38f - i * 0.06f), new(0.38f, 0.18f + i * 0.17f, 0.38f - i * 0.06f), 0.025f,
                0.025f, 5));
        return model;
    }

    /// <summary>The heart of the square, two by two cells.</summary>
    public static ClayModel Fountain()
    {
        Paint water = 0x86DDE6, spray = 0xEAFBFF;
        // Each paving ring begins at the radius where the one outside it ends, and the basin, from
        // 0.95, covers the innermost edge at 0.9. Both water discs are slightly wider than the
        // walls around them at that height, so no slit shows.
        var model = new ClayModel("fountain")
            .Add(
                new Lathe(0xE9A684, 24, new(1.72f, 0), new(1.72f, 0.014f), new(1.34f, 0.014f)) { Stripe = 0xFBE8C8 },
                new Lathe(0xFBE8C8, 24, new(1.34f, 0.014f), new(1.26f, 0.014f)),
                new Lathe(0xC98468, 24, new(1.26f, 0.014f), new(0.9f, 0.014f)),
                new Lathe(
                    Stone.Times(1.1f), 20, new(0.95f, 0), new(0.95f, 0.06f), new(0.86f, 0.1f), new(0.86f, 0.24f), new(0.93f, 0.26f),
                    new(0.93f, 0.32f), new(0.76f, 0.32f), new(0.76f, 0.2f)),
                new Lathe(water.Shiny, 20, new(0.77f, 0.235f), new(0, 0.235f)),
                new Lathe(
                    Stone, 12, new(0.16f, 0.2f), new(0.09f, 0.35f), new(0.08f, 0.55f), new(0.40f, 0.68f), new(0.42f, 0.73f),
                    new(0.34f, 0.73f), new(0.30f, 0.69f)),
                new Lathe(water.Shiny, 14, new(0.35f, 0.705f), new(0, 0.705f)),
                new Lathe(spray.Shiny, 8, new(0.07f, 0.7f), new(0.035f, 0.95f), new(0.06f, 1.08f), new(0, 1.14f)));
        for (var i = 0; i < 8; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 8);
            // Each jet is two rods that meet at radius 0.50 and height 0.50 with the same
            // thickness, which bends the fall. It ends at 0.24, just above the water at 0.235,
            // where a flattened ball breaks the surface as a splash.
            model.Add(
                Lathe.Rod(spray, new(x * 0.40f, 0.72f, z * 0.40f), new(x * 0.50f, 0.50f, z * 0.50f), 0.022f, 0.02f, 5),
                Lathe.Rod(spray, new(x * 0.50f, 0.50f, z * 0.50f), new(x * 0.54f, 0.24f, z * 0.54f), 0.02f, 0.03f, 5),
                Lathe.Ball(spray, 0.06f, 7, 4).Scaled(1, 0.35f, 1).At(x * 0.54f, 0.245f, z * 0.54f));
        }
        return model;
    }
}
