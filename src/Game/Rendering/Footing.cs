using Halvorn.Engine.Animation;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Motion;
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
    private const float Back = 0.66f;

    /// <summary>Seconds that a bird needs to get up to where it flies, or down from there.</summary>
    private const float Climb = 0.9f;

    private Animator animator = null!;
    private AutoAnimationController controller = null!;
    private ModelRenderer model = null!;
    private Repertoire? repertoire;
    private SpeciesMotion species = null!;
    private bool dives;

    /// <summary>From 0 on the ground to 1 at the heights where it flies.</summary>
    private float lift;

    public bool Airborne => lift > 0;

    protected override void OnStart()
    {
        // In a window it has no ground under it.
        if (Object.FindAbove<GameEntityComponent>() is null) return;
        (animator, controller, model) = (Object.Find<Animator>()!, Object.Find<AutoAnimationController>()!, Object.Find<ModelRenderer>()!);
        var figure = Object.Find<Figure>()!;
        (repertoire, dives) = (figure.Repertoire, figure.Creature is Fish);
        species = Object.Find<AnimalMotion>()?.Species ?? new();
    }

    protected override void OnLateUpdate(float seconds)
    {
        if (repertoire is null || animator.Skeleton is not { } skeleton) return;
        var place = Transform.Position;
        var (bed, scale) = (ParkHeights.GroundAt(place), Transform.ToWorld.M22);
        var wasFree = controller.IsRestricted;
        var water = ParkHeights.WaterAt(place);
        var moves = animator.Drive.Velocity > 0.15f;
        // A bird that can fly doesn't walk: it takes off when it sets out, and lands where it stops.
        if (species.Flies != default) lift = Math.Clamp(lift + (moves ? seconds : -seconds) / Climb, 0, 1);
        var swims = !Airborne && water is { } surface && (dives || surface - bed > skeleton.LegLength * scale * Wading);
        controller.Room = swims ? RoomIn(bed, water!.Value, scale) : Airborne ? RoomOver(water ?? bed) : null;
        animator.Gait = swims ? repertoire.InWater : controller.IsRestricted ? repertoire.InAir ?? repertoire.OnLand : repertoire.OnLand;

        // On dry land it stays as high as its entity, which doesn't drop while it is carried to its enclosure.
        var height = controller is { MinY: { } low, MaxY: { } high }
            ? wasFree ? Math.Clamp(place.Y, low, high) : controller.StartHeight
            : bed < 0 ? bed : Object.Parent!.Transform.Position.Y;
        if (Math.Abs(height - place.Y) > 1e-4f) Transform.Position = place with { Y = height };
        // Looking at something has tilted it, and it would walk into the ground.
        if (moves && Transform.LocalRotation is not { X: 0, Z: 0 }) Transform.Yaw = Transform.Yaw;
    }

    private (float Low, float High) RoomOver(float ground) => (ground + species.Flies.X * lift, ground + species.Flies.Y * lift);

    /// <summary>All but fish are at the surface: their gaits sink them as deep as they lie in the water.</summary>
    private (float Low, float High) RoomIn(float bed, float surface, float scale)
    {
        if (!dives) return (surface, surface);
        var (belly, back) = (model.Mesh!.Bounds.Low.Y * scale, model.Mesh.Bounds.High.Y * scale);
        var (low, high) = (bed + Clearance - belly, surface - Clearance - back);
        var shallow = surface - float.Lerp(back, belly, Back);
        return low < high ? (float.Lerp(low, high, species.Dives.X), float.Lerp(low, high, species.Dives.Y)) : (shallow, shallow);
    }
}
