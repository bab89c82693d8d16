/*
 * Draws the moon as two mirrored halves on the chest bone, which meet in front at the lowest
 * point.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>The pale moon that a moon bear wears about its chest, from shoulder to shoulder.</summary>
public sealed record Crescent : Trait
{
    public override void Add(ClayModel model, Anatomy at)
    {
        model.On("chest");
        foreach (var (_, x) in ClayModel.Sides)
        {
            // Both strokes are 0.17 thick at the middle point, so the bend shows no step before
            // the tip thins to 0.05.
            var (low, middle, high) = (On(0, -24), On(x * 42, -2), On(x * 72, 34));
            model.Add(Stroke(low, middle, 0.2f, 0.17f), Stroke(middle, high, 0.17f, 0.05f));
        }

        // Moves the point inward by 0.05 of the chest's radius, so the rods sink into the coat.
        Vector3 On(float turn, float lift) =>
            Features.OnSkin(model, at.Shoulder, turn, lift) - Features.OnBall(default, at.Chest * 0.05f, turn, lift);

        Solid Stroke(Vector3 from, Vector3 to, float thick, float thin) =>
            Lathe.Rod(at.Animal.Light, from, to, at.Chest * thick, at.Chest * thin, 7);
    }
}
