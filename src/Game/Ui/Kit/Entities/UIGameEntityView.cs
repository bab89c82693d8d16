using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>Shows an entity as it lives, and owns it.</summary>
public class UIGameEntityView : PreviewImage
{
    /// <summary>The view is so much higher than what it shows.</summary>
    private const float Air = 1.2f;

    private const float Turn = 145, Tilt = 15;

    private SceneObject? sceneObject;

    /// <summary>Another one takes the place of the former, which is gone then.</summary>
    public GameEntity? GameEntity
    {
        get;
        set
        {
            if (field == value) return;
            Clear();
            field = value;
            if ((value?.Renderer as MeshRenderModule)?.TemplateInstance is not { } look) return;
            sceneObject = look.FindAbove<GameEntityComponent>()?.Object ?? look;
            sceneObject.Transform.Position = Stand;
        }
    }

    /// <summary>By what share of its usual height the view is higher, to leave room above the thing for its leaps.</summary>
    public float Headroom { get; set; }

    /// <summary>There is something to see.</summary>
    public bool SceneObjectLoaded => Camera is not null;

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        if (SceneObjectLoaded || !sceneObject.Exists() || Width == 0 || ModelRenderer.BoundsOf(sceneObject) is not { } bounds) return;
        var camera = Film(sceneObject);
        camera.FieldOfView = 20;
        if (sceneObject.FindBelow<UIGameEntityCameraSettings>() is not { } wish) Fit(camera, bounds);
        else (camera.Transform.Position, camera.Transform.Angles) = (Stand + wish.Position, wish.Rotation);
    }

    protected override void OnDisable()
    {
        GameEntity = null;
        base.OnDisable();
    }

    private void Fit(CameraView camera, Bounds bounds)
    {
        var from = camera.Transform;
        from.Rotation = Quaternion.CreateFromYawPitchRoll(Turn * MathF.PI / 180, Tilt * MathF.PI / 180, 0);
        // It always stands at the same height, as there may be something below its feet.
        var (right, up) = (Vector3.Abs(from.Right), bounds.Size.Y / 2);
        var (across, deep) = (Vector3.Dot(bounds.Size, right) / 2, new Vector2(bounds.Size.X, bounds.Size.Z).Length() / 2);
        var half = MathF.Max(up, across * Height / (1 + Headroom) / Width) * Air;
        from.Position = bounds.Middle + Vector3.UnitY * (half / Air - up + half * Headroom)
            - from.Forward * (deep + half * (1 + Headroom) / MathF.Tan(camera.FieldOfView * MathF.PI / 360));
    }

    private void Clear()
    {
        sceneObject?.Destroy();
        sceneObject = null;
        StopFilming();
        GameEntity?.Dispose();
    }
}
