using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>Shows a thing that a content file describes.</summary>
public class UIModelPreview : PreviewImage
{
    public Template? PreviewPrefab { get; set; }

    /// <summary>Where the camera stands and where it looks, from the thing.</summary>
    public Vector3 OffsetCamera { get; set; } = new(0, -1, -1.8f);
    public Vector3 OffsetLookAt { get; set; }

    /// <summary>Degrees from its lower to its upper edge.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>The thing, while there is one.</summary>
    public SceneObject? Model { get; private set; }

    /// <summary>Makes the thing anew.</summary>
    /// <returns>What the file describes.</returns>
    public SceneObject Show()
    {
        DeInit();
        var model = PreviewPrefab!.Create(World.Create("Preview"));
        Model = model.Parent!;
        Model.Transform.Position = Stand;
        return model;
    }

    /// <summary>Follows offsets that have changed.</summary>
    public void UpdateCamera()
    {
        if (Camera is null) return;
        Camera.Transform.Position = Stand + OffsetCamera;
        Camera.Transform.LookAt(Stand + OffsetLookAt);
    }

    public void DeInit()
    {
        Model?.Destroy();
        Model = null;
        StopFilming();
    }

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        if (Camera is not null || Model is null || Width == 0) return;
        Film(Model).FieldOfView = FieldOfView;
        UpdateCamera();
    }

    protected override void OnDisable()
    {
        DeInit();
        base.OnDisable();
    }
}
