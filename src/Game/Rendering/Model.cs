using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Scenery;
using Halvorn.Fennic.Rendering.VisualStates;

namespace Halvorn.Fennic.Rendering;

/// <summary>Shows a model that stands still, as soon as it is pressed, and lets one point at it.</summary>
public sealed class Model : Component
{
    private ModelRenderer renderer = null!;
    private ModelCollider collider = null!;

    /// <summary>The name of the model; without it, that of the object.</summary>
    public string? Skin { get; set; }

    public bool ThrowsShadow { get; set; } = true;

    /// <summary>Without it, the pointer goes through to what is behind.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>Takes away all that it was covered with, for its next use.</summary>
    public void Restore()
    {
        foreach (var part in Object.FindAllBelow<ModelRenderer>(hidden: true)) (part.Material, part.Tint) = (Material.Plain, Vector3.One);
    }

    protected override void OnCreate()
    {
        renderer = Object.Add<ModelRenderer>();
        collider = Object.Add(new ModelCollider { Box = default });
    }

    protected override void OnStart() => World.System<ModelStore>().LoadThing(Skin ?? Object.Name).WhenPressed(World, Show);

    private void Show(Sculpture thing)
    {
        if (Destroyed) return;
        (renderer.Mesh, renderer.ThrowsShadow) = (thing.Body, ThrowsShadow);
        (collider.Box, collider.Enabled) = (thing.Body.Bounds, TakesPointer);
        foreach (var (shown, mesh) in thing.Parts) AddPart(shown, mesh);
        foreach (var place in thing.Lamps)
        {
            var lamp = Object.Create("lamp");
            lamp.Transform.LocalPosition = place;
            lamp.Add<Lamp>();
        }
    }

    /// <summary>
    /// Adds what moves, or is only seen while the entity has a state. Where there is no entity, as on a photograph, it has none and all stands
    /// still.
    /// </summary>
    private void AddPart(Condition shown, Mesh mesh)
    {
        var part = Object.Create(shown.ToString());
        part.Add(new ModelRenderer
        {
            Mesh = mesh, Material = renderer.Material, Tint = renderer.Tint, ThrowsShadow = ThrowsShadow, Clearness = shown.Clearness,
            Enabled = shown.When is null,
        });
        var state = part.Add(new VisualStateComponent
        {
            RequiredStateFlags = shown.When is { } when ? [when] : [], ForbiddenStateFlags = shown.Unless?.Split(',') ?? [],
        });
        // The pointer finds these also where they reach beyond the body: the bubbles of a shower, the top of a heap.
        if (TakesPointer && shown is { Unless: not null, Motion: null }) part.Add(new ModelCollider { Box = mesh.Bounds });
        if (Object.FindAbove<IVisualGameEntityBinding>() is { } binding) state.UpdateVisibility(binding);
        if (shown.Motion is not var (clip, place)) return;
        Matrix4x4.Decompose(place, out var scale, out var rotation, out var position);
        (part.Transform.LocalPosition, part.Transform.LocalRotation, part.Transform.LocalScale) = (position, rotation, scale);
        collider.Box = collider.Box.Join(mesh.Bounds.Placed(place));
        if (Object.Find<VisualGameEntityBinding>() is { } entity)
            part.Add(new VisualStateAnimatorComponent { AnimatorBool = clip }).UpdateVisibility(entity);
    }
}
