using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Rendering;

/// <summary>Shows a model that stands still, as soon as it is pressed, and lets one point at it.</summary>
public sealed class Model : Component
{
    private ModelRenderer renderer = null!;
    private BoxCollider collider = null!;

    /// <summary>The name of the model; without it, that of the object.</summary>
    public string? Skin { get; set; }

    /// <summary>Takes away all that it was covered with, for its next use.</summary>
    public void Restore() => (renderer.Material, renderer.Tint) = (Material.Plain, Vector3.One);

    protected override void OnCreate()
    {
        renderer = Object.Add<ModelRenderer>();
        collider = Object.Add(new BoxCollider { Box = default });
    }

    protected override void OnStart()
    {
        World.System<ModelStore>().Load(Skin ?? Object.Name, Crate).WhenPressed(World, Show);
    }

    /// <summary>As large as what it stands for.</summary>
    private ClayModel Crate()
    {
        var cells = Object.FindAbove<GameEntityComponent>()?.GameEntity.GetModule<GameObjectDefinition>()?.occupation.Bounds;
        return Props.Crate(cells?.Width ?? 1, cells?.Height ?? 1);
    }

    private void Show(Mesh mesh)
    {
        if (Destroyed) return;
        (renderer.Mesh, collider.Box) = (mesh, mesh.Bounds);
    }
}
