using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>Shows a pattern as it looks on a thing.</summary>
public class UIPatternPreview : PreviewImage
{
    private SceneObject? sample;

    /// <summary>The thing that wears the pattern.</summary>
    public Template? PreviewPrefab { get; set; }

    /// <summary>Where the camera stands and where it looks, from the thing.</summary>
    public Vector3 OffsetCamera { get; set; } = new(0, -1, -1.8f);
    public Vector3 OffsetLookAt { get; set; }

    public void Init(Texture patternTexture)
    {
        DeInit();
        sample = PreviewPrefab!.Create(World.Create("Pattern")).Parent!;
        (sample.Transform.Position, sample.Transform.Angles) = (Stand, new(45, 0, 45));
        foreach (var model in sample.FindAllBelow<ModelRenderer>())
        {
            model.Material = model.Material.Copy();
            model.Material.Set(MaterialProperty.Picture, patternTexture);
        }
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
        sample?.Destroy();
        sample = null;
        StopFilming();
    }

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        if (Camera is not null || sample is null || Width == 0) return;
        Film(sample).FieldOfView = 60;
        UpdateCamera();
    }

    protected override void OnDisable()
    {
        DeInit();
        base.OnDisable();
    }
}
