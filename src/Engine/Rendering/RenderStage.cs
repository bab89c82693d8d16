using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Drawing;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Rendering.Terrain;

namespace Halvorn.Engine.Rendering;

/// <summary>All that is there to be drawn, and the light on it. It works without a window.</summary>
public sealed class RenderStage
{
    private readonly Dictionary<ModelBatch.Kind, ModelBatch> batches = [];
    private readonly List<ModelRenderer> touched = [];
    private readonly List<CameraView> cameras = [];
    private bool anyGone;

    /// <summary>The size of the window in pixels.</summary>
    public int Width { get; internal set; } = 1280;
    public int Height { get; internal set; } = 720;

    public Light Light { get; set; } = Light.Day;

    /// <summary>How far one sees through all water: 0 for what is usual, 1 for the clearest.</summary>
    public float ClearWater { get; set; }

    /// <summary>Something lies over the whole window: the world need not be drawn, only pictures that somebody waits for.</summary>
    public bool Covered { get; set; }

    /// <summary>The ground that is shown.</summary>
    public Ground? Ground { get; internal set; }

    /// <summary>From the lowest to the highest in order.</summary>
    public IReadOnlyList<CameraView> Cameras => cameras;

    /// <summary>The first camera that shows the world in the window.</summary>
    public CameraView? MainCamera => cameras.Find(static camera => camera.Target is null);

    /// <summary>Somebody waits for a photograph.</summary>
    internal bool IsPhotographed => cameras.Exists(static camera => camera.Photographers is not null);

    /// <summary>Grows with each change of something that throws a shadow and does not move on bones.</summary>
    internal int StillChanges { get; private set; }

    internal List<ModelBatch> Batches { get; } = [];
    internal List<Lamp> Lamps { get; } = [];
    internal List<ParticleEmitter> Emitters { get; } = [];

    /// <summary>Places where the light of lamps has changed.</summary>
    internal List<Vector2> ChangedLights { get; } = [];

    internal void Add(CameraView camera)
    {
        var place = cameras.FindIndex(other => other.Order > camera.Order);
        cameras.Insert(place < 0 ? cameras.Count : place, camera);
    }

    internal void Remove(CameraView camera) => cameras.Remove(camera);

    internal void Touch(ModelRenderer model)
    {
        if (model.Touched) return;
        model.Touched = true;
        touched.Add(model);
    }

    internal void Drop(ModelRenderer model)
    {
        anyGone = true;
        Touch(model);
    }

    /// <summary>For frames that aren't drawn: what is gone would otherwise be held for as long as the window is hidden.</summary>
    internal void LetGo()
    {
        if (anyGone) Settle();
    }

    /// <summary>Takes over all that has changed since the last frame.</summary>
    internal void Settle()
    {
        foreach (var model in touched)
        {
            model.Touched = false;
            var batch = model is { Running: true, Mesh: { } mesh } ? BatchOf(model, mesh) : null;
            // What throws none from now on takes away the one that it threw.
            if (ThrowsStillShadow(batch) || ThrowsStillShadow(model.Batch)) StillChanges++;
            if (model.Batch != batch)
            {
                if (model.Batch is { } before)
                {
                    before.Remove(model);
                    // Meshes come and go; nobody is to hold on to them here.
                    if (before.Count == 0 && batches.Remove(before.Shared)) Batches.Remove(before);
                }
                batch?.Add(model);
            }
            batch?.Refresh(model);
        }
        touched.Clear();
        anyGone = false;
    }

    private static bool ThrowsStillShadow(ModelBatch? batch) =>
        batch?.Shared is { ThrowsShadow: true } kind && (kind.Traits & Traits.Posed) == 0;

    private ModelBatch BatchOf(ModelRenderer model, Mesh mesh)
    {
        var look = model.Material.Look;
        var traits = model.Clearness > 0 ? Traits.Flat : look.Traits;
        if (model.Bones is not null) traits |= Traits.Posed;
        if (model.Dye(mesh)) traits |= Traits.Dyed;
        if (mesh.Sway > 0) traits |= Traits.Swaying;
        var kind = new ModelBatch.Kind(
            mesh, traits, look.Picture, look.Outline.W > 0,
            model.ThrowsShadow && !mesh.Airy && model.Clearness == 0 && model.Material.Blending is Blending.Solid,
            model.Material.PictureOffset == default ? null : model.Material, model.Order);
        if (model.Batch?.Shared == kind) return model.Batch;
        if (batches.TryGetValue(kind, out var batch)) return batch;
        var place = Batches.Count;
        while (place > 0 && Batches[place - 1].Shared.IsAfter(kind)) place--;
        Batches.Insert(place, batch = batches[kind] = new ModelBatch(kind));
        return batch;
    }
}
