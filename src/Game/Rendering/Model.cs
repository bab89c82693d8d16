using Halvorn.Core.Cells;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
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

    protected override void OnCreate()
    {
        renderer = Object.Add<ModelRenderer>();
        collider = Object.Add(new BoxCollider { Enabled = false });
    }

    protected override void OnStart()
    {
        var cells = Object.FindAbove<GameEntityComponent>()?.GameEntity.GetModule<GameObjectDefinition>()?.occupation.Bounds
            ?? new Rectangle2D(0, 0, 1, 1);
        var mesh = World.System<ModelStore>().Load(Skin ?? Object.Name, cells.Width, cells.Height);
        if (mesh.IsCompletedSuccessfully) Show(mesh.Result);
        else
        {
            var mainThread = World.System<MainThread>();
            mesh.GetAwaiter().OnCompleted(() => mainThread.Post(() => Show(mesh.Result)));
        }
    }

    private void Show(Mesh mesh)
    {
        if (Destroyed) return;
        renderer.Mesh = mesh;
        (collider.Box, collider.Enabled) = (mesh.Bounds, true);
    }
}
