using Halvorn.Engine.Animation;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Models.Creatures;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering;

/// <summary>
/// Keeps an animal of the park on its level wherever it goes: on the ground, wading, swimming at the surface, between the bed and the
/// surface if it is a fish, or at the heights where it flies.
/// </summary>
public sealed class Footing : Component
{
    /// <summary>Water that is deeper than this share of its legs carries it.</summary>
    private const float Wading = 0.8f;

    /// <summary>What a fish keeps between itself and the bed or the surface, in cells.</summary>
    private const float Clearance = 0.12f;

    /// <summary>In the shallows, this share of a fish is out of the water.</summary>
    private const float Back = 0.58f;

    private Animator animator = null!;
    private AutoAnimationController controller = null!;
    private ModelRenderer model = null!;
    private Repertoire? repertoire;
    private bool dives;

    protected override void OnStart()
    {
        // In a window it has no ground under it.
        if (Object.FindAbove<GameEntityComponent>() is null) return;
        (animator, controller, model) = (Object.Find<Animator>()!, Object.Find<AutoAnimationController>()!, Object.Find<ModelRenderer>()!);
        var figure = Object.Find<Figure>()!;
        (repertoire, dives) = (figure.Repertoire, figure.Creature is Fish);
    }

    protected override void OnLateUpdate(float seconds)
    {
        if (repertoire is null || animator.Skeleton is not { } skeleton) return;
        var place = Transform.Position;
        var (bed, scale) = (ParkHeights.GroundAt(place), Transform.ToWorld.M22);
        var wasFree = controller.IsRestricted;
        controller.Room = ParkHeights.WaterAt(place) is { } surface && (dives || surface - bed > skeleton.LegLength * scale * Wading)
            ? RoomIn(bed, surface, scale) : null;
        animator.Gait = controller.Room is not null ? repertoire.InWater
            : controller.IsRestricted ? repertoire.InAir ?? repertoire.OnLand : repertoire.OnLand;

        // On dry land it stays as high as its entity, which doesn't drop while it is carried to its enclosure.
        var height = controller is { MinY: { } low, MaxY: { } high }
            ? wasFree ? Math.Clamp(place.Y, low, high) : controller.StartHeight
            : bed < 0 ? bed : Object.Parent!.Transform.Position.Y;
        if (Math.Abs(height - place.Y) > 1e-4f) Transform.Position = place with { Y = height };
    }

    /// <summary>All but fish are at the surface: their gaits sink them as deep as they lie in the water.</summary>
    private (float Low, float High) RoomIn(float bed, float surface, float scale)
    {
        if (!dives) return (surface, surface);
        var (belly, back) = (model.Mesh!.Bounds.Low.Y * scale, model.Mesh.Bounds.High.Y * scale);
        var (low, high) = (bed + Clearance - belly, surface - Clearance - back);
        var shallow = surface - float.Lerp(back, belly, Back);
        return low < high ? (low, high) : (shallow, shallow);
    }
}
