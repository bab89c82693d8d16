/*
 * Sets rings of curls about body, chest and neck and three larger ones on the forehead, all in the
 * sharp form of the coat's paint. Curls does the rings and leaves its bone current, so the
 * forehead must choose the head afterwards.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Thick curls on back, neck and forehead.</summary>
public sealed record Wool : Trait
{
    public float Size { get; init; } = 0.09f;

    public override void Add(ClayModel model, Anatomy at)
    {
        var wool = at.Animal.Coat.Sharp;
        var nape = at.Head + new Vector3(0, -0.2f, -0.6f) * at.HeadRadius;
        Curls("body", at.Hip, (at.Hip + at.Shoulder) / 2, at.Girth * 0.92f, 3);
        Curls("chest", (at.Hip + at.Shoulder) / 2, at.Shoulder, at.Chest * 0.92f, 3);
        Curls("neck", at.Shoulder + new Vector3(0, at.Chest * 0.8f, 0), nape, at.Chest * 0.5f, 4);
        model.On("head").Ball(at.Head + new Vector3(0, 0.85f, 0.12f) * at.HeadRadius, at.HeadRadius * 0.62f, wool, 0.03f);
        foreach (var (_, x) in ClayModel.Sides)
            model.Ball(at.Head + new Vector3(x * 0.42f, 0.72f, 0.2f) * at.HeadRadius, at.HeadRadius * 0.42f, wool, 0.03f);

        void Curls(string bone, Vector3 from, Vector3 to, float girth, int rings)
        {
            model.On(bone);
            for (var ring = 0; ring < rings; ring++)
            for (var i = 0; i < 7; i++)
            {
                // Seven curls reach about 124 degrees to either side of the top, which leaves the
                // underside bare. Odd rings are turned by half a step to fill the gaps.
                var (x, y) = MathF.SinCos((i + ring % 2 * 0.5f - 3) * 0.72f);
                var middle = Vector3.Lerp(from, to, (ring + 0.5f) / rings);
                // The rings of the neck lie flat, because it rises; the others stand upright
                // around the length of the back.
                model.Ball(middle + new Vector3(x, bone == "neck" ? 0 : y, bone == "neck" ? y : 0) * girth,
                    Size * (1 + 0.15f * MathF.Sin(i * 3.1f + ring)), wool, 0.03f);
            }
        }
    }
}
