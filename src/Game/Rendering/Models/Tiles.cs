/*
 * Builds a square sample of a ground as a clay model: a darker base, then a top chosen by the
 * ground's style. Lay covers the base with staggered rows of boxes, Strew with one sheet and round
 * patches on it. Both draw their random numbers from a fixed seed, so a sample looks the same each
 * time it is built.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Samples of grounds, as they lie in the shop.</summary>
public static class Tiles
{
    private const float Thickness = 0.12f, Wide = 1;

    public static ClayModel Sample(string name, GroundKind kind)
    {
        var model = new ClayModel(name).Add(new Box(kind.From.Times(0.7f), Wide, Thickness, Wide, 0.02f));
        return kind.Style switch
        {
            GroundStyle.Slabs => Lay(model, kind, 3, 0.5f),
            GroundStyle.Bricks => Lay(model, kind, 5, 0.34f),
            GroundStyle.Planks => Lay(model, kind, 5, 1),
            GroundStyle.Cobbles => Lay(model, kind, 4, 0.25f),
            _ => Strew(model, kind),
        };
    }

    /// <summary>Rows of pieces, each row moved against the one before.</summary>
    private static ClayModel Lay(ClayModel model, GroundKind kind, int rows, float length)
    {
        const float gap = 0.02f;
        var (depth, luck) = (Wide / rows, new Random(rows));
        for (var row = 0; row < rows; row++)
            for (var x = row % 2 * -length / 2; x < Wide - gap; x += length)
            {
                // Odd rows start half a piece before the edge, and both edges cut what sticks out:
                // slabs of 0.5 become 0 to 0.25, 0.25 to 0.75 and 0.75 to 1.
                var (from, to) = (MathF.Max(x, 0), MathF.Min(x + length, Wide));
                var paint = kind.Accent is { } accent && luck.NextSingle() < kind.Patches ? accent : kind.From.Towards(kind.To, luck.NextSingle());
                // The gap is taken off the width, so a piece no wider than that would have nothing
                // left.
                if (to - from > gap)
                    model.Add(new Box(paint, to - from - gap, 0.04f, depth - gap, 0.012f)
                        .At((from + to - Wide) / 2, Thickness - 0.01f, (row + 0.5f) * depth - Wide / 2));
            }
        return model;
    }

    /// <summary>Patches of the other colours.</summary>
    private static ClayModel Strew(ClayModel model, GroundKind kind)
    {
        model.Add(new Box(kind.IsWater ? kind.From.Shiny : kind.From, Wide - 0.04f, 0.03f, Wide - 0.04f, 0.01f).At(0, Thickness - 0.01f, 0));
        var luck = new Random(3);
        for (var i = 0; i < 9; i++) Patch(kind.To, 0.08f + 0.1f * luck.NextSingle(), 0.008f);
        // A broken bound rounds up: 3.5 gives 4 patches. They stand higher than those above, and
        // so show where the two overlap.
        if (kind.Accent is { } accent)
            for (var i = 0; i < 12 * kind.Patches + 48 * kind.Specks; i++) Patch(accent, 0.05f + 0.03f * kind.Patches, 0.018f);
        return model;

        void Patch(Paint paint, float radius, float height)
        {
            // Larger patches get less room, which keeps their edges within 0.46 of the middle,
            // while the sheet goes to 0.48: radius 0.18 leaves a reach of 0.56, or 0.28 each way.
            var reach = Wide - 0.08f - 2 * radius;
            var at = new Vector2(luck.NextSingle() - 0.5f, luck.NextSingle() - 0.5f) * reach;
            model.Add(Lathe.Post(paint, radius, height, 12).At(at.X, Thickness + 0.018f, at.Y));
        }
    }
}
