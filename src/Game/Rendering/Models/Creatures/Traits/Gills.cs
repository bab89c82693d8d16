/*
 * Lays three dark upright rods on each side of the body, stepped backward from the head.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>The slits behind the head of a shark.</summary>
public sealed record Gills : Trait
{
    public override void Add(ClayModel model, Anatomy at)
    {
        // An animal that is no Fish counts as 1 wide.
        var flat = (at.Animal as Fish)?.Width ?? 1;
        model.On("body");
        foreach (var (_, x) in ClayModel.Sides)
            for (var i = 0; i < 3; i++)
            {
                // From front to back the slits stand out by 0.88, 0.91 and 0.94 of the chest.
                var middle = at.Head + new Vector3(x * at.Chest * flat * (0.88f + 0.03f * i), at.Chest * 0.1f,
                    -at.Chest * (0.2f + 0.22f * i));
                model.Add(Lathe.Rod(
                    at.Animal.Dark, middle + new Vector3(x * -0.012f, at.Chest * 0.24f, 0), middle - new Vector3(0, at.Chest * 0.22f, 0), 0.008f,
                    0.008f, 4));
            }
    }
}
