using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Motion.Animators;
using Halvorn.Fennic.Rendering.Entities;
using SkiaSharp;

namespace Halvorn.Fennic.Motion;

/// <summary>How an animal moves among others. Its template gives the values for a body of one cell.</summary>
public sealed class AnimalMotion : Component
{
    private static readonly Lazy<SpeciesMotions> All = new(static () => ContentFile.Read<SpeciesMotions>("animations/species"));

    public float External2Walk { get; set; } = 10;
    public float AheadDistance { get; set; } = 3;
    public float StopDistance { get; set; } = 0.5f;
    public float InnerRadius { get; set; } = 1;
    public float OuterRadius { get; set; } = 1.5f;
    public float Mass { get; set; } = 1000;

    /// <inheritdoc cref="AbstractMotionModule.Reach"/>
    public float Reach { get; set; }

    /// <summary>From 0 to 1: how much it likes to walk.</summary>
    public float MoveChance { get; set; } = 0.5f;

    /// <summary>Somebody is tuning it, and is shown the room that it takes. Players never are.</summary>
    public bool Tuned { get; set; }

    /// <summary>While it is tuned: its two radii as circles on the ground.</summary>
    public bool DrawRadius { get; set; } = true;

    /// <summary>While it is tuned: its two radii as spheres.</summary>
    public bool DrawSphere { get; set; }

    /// <summary>One that isn't listed moves as most do.</summary>
    public SpeciesMotion Species { get; private set; } = new();

    /// <summary>Makes them those of a species, once.</summary>
    /// <param name="size">In cells.</param>
    public void FitTo(string species, float size)
    {
        Species = All.Value.Species.Find(motion => motion.Id == species) ?? Species;
        (AheadDistance, StopDistance, Mass) = (AheadDistance * size, StopDistance * size, Mass * size * size * size);
        (InnerRadius, OuterRadius) = (InnerRadius * size * Species.Radius, OuterRadius * size * Species.Radius);
        Reach = Species.Reach * size;
        if (Object.Find<EnclosureEntityAnimatorController>() is { } controller)
            (controller.WalkSpeed, controller.Agility) = (Species.Speed, Species.Agility);
    }

    /// <summary>For tuning: the animal takes the values over as they are now.</summary>
    public void UpdateMotionParams()
    {
        if (Object.FindAbove<GameEntityComponent>()?.GameEntity.GetModule<AnimalMotionModule>() is not { } module) return;
        module.Adopt(this);
        module.DebugFunctionResetBodyDescs();
    }

    protected override void OnLateUpdate(float seconds)
    {
        if (!Tuned) return;
        Draw(InnerRadius, SKColors.Red);
        Draw(OuterRadius, SKColors.Yellow);
    }

    private void Draw(float radius, SKColor colour)
    {
        if (DrawRadius) World.System<Wires>().Circle(Transform.Position, radius, colour);
        if (DrawSphere) World.System<Wires>().Sphere(Transform.Position, radius, colour);
    }
}
