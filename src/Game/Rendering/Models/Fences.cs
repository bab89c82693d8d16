/*
 * Builds the models of a wooden fence and a stone wall, each one unit long on X about the origin.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Fences stand on the edge between two cells. Each piece is one cell long, from its post to the next.</summary>
public static class Fences
{
    public static ClayModel Wood()
    {
        // Only the left end gets a post; the next piece brings the one for the right end.
        var model = new ClayModel("wooden fence").Add(Lathe.Post(Walnut.Times(1.15f), 0.062f, 0.5f, 8, 0.03f).At(-0.5f, 0, 0));
        foreach (var height in (ReadOnlySpan<float>)[0.16f, 0.36f])
            model.Add(new Box(Oak.Times(height > 0.2f ? 1.08f : 0.98f), 1, 0.075f, 0.045f, 0.015f).At(0, height, 0));
        return model;
    }

    public static ClayModel StoneWall()
    {
        var model = new ClayModel("stone wall")
            .Add(new Box(Stone.Times(0.8f), 1, 0.32f, 0.16f, 0), new Box(Stone.Times(1.2f), 1.02f, 0.07f, 0.26f, 0.025f).At(0, 0.32f, 0));
        // The stones are 0.205 deep against 0.16 for the dark core, which shows between them as
        // joints. The rows are staggered: the lower one parts near the middle, where the upper has
        // its widest stone.
        foreach (var (x, y, width, shade) in new[] {
            (-0.24f, 0.02f, 0.47f, 1f), (0.25f, 0.02f, 0.47f, 1.1f), (-0.38f, 0.17f, 0.22f, 1.08f), (0.0f, 0.17f, 0.48f, 0.95f),
            (0.38f, 0.17f, 0.22f, 1.03f) })
            model.Add(new Box(Stone.Times(shade), width, 0.135f, 0.205f, 0.028f).At(x, y, 0));
        return model;
    }
}
