using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>
/// Shows an entity as it lives. It owns the entity, which stands in a place of its own high above the park, before a camera of its own.
/// </summary>
public sealed class UIGameEntityView : LiveImage
{
    private const string Layer = "UI3D";
    private const float OffsetPerPlace = 50, High = 1000, Turn = 145, Tilt = 15;

    private SceneObject? sceneObject;
    private CameraView? camera;
    private int place = -1;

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
            if (place < 0) place = Places.Take();
            sceneObject.Transform.Position = new(-OffsetPerPlace * place, High, 0);
        }
    }

    /// <summary>There is something to see.</summary>
    public bool SceneObjectLoaded { get; private set; }

    private PlaceList Places => World.System<PlaceList>();

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        if (SceneObjectLoaded || !sceneObject.Exists() || Width == 0 || ModelRenderer.BoundsOf(sceneObject) is not { } bounds) return;
        SceneObjectLoaded = true;
        sceneObject.SetLayer(Layers.Number(Layer));
        Look(bounds);
    }

    protected override void OnDisable()
    {
        GameEntity = null;
        if (place >= 0) Places.Free(place);
        place = -1;
        base.OnDisable();
    }

    /// <summary>Its picture is as large as it is itself.</summary>
    protected override Extent MeasureWidth() => Extent.None;

    protected override Extent MeasureHeight(float width) => Extent.None;

    private void Look(Bounds bounds)
    {
        var scale = Canvas?.Scale ?? 1;
        Source = new RenderTexture((int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale));
        camera = World.Create("PreviewCam").Add(new CameraView { Target = Source, Layers = Layers.Mask(Layer) });
        (camera.Light, camera.FieldOfView) = (Light.Day, 20);
        var from = camera.Transform;
        from.Rotation = Quaternion.CreateFromYawPitchRoll(Turn * MathF.PI / 180, Tilt * MathF.PI / 180, 0);
        // However it is turned, it fits, with some air around it.
        var (across, up) = (new Vector2(bounds.Size.X, bounds.Size.Z).Length() / 2, bounds.Size.Y / 2);
        var half = MathF.Max(up, across * Height / Width) * 1.2f;
        from.Position = bounds.Middle - from.Forward * (across + half / MathF.Tan(camera.FieldOfView * MathF.PI / 360));
    }

    private void Clear()
    {
        SceneObjectLoaded = false;
        sceneObject?.Destroy();
        camera?.Object.Destroy();
        Source?.Dispose();
        GameEntity?.Dispose();
        (sceneObject, camera, Source) = (null, null, null);
    }

    /// <summary>Which places are taken, so that no view sees what another one shows.</summary>
    private sealed class PlaceList
    {
        private readonly List<bool> taken = [];

        public int Take()
        {
            if (taken.IndexOf(false) is >= 0 and var free)
            {
                taken[free] = true;
                return free;
            }
            taken.Add(true);
            return taken.Count - 1;
        }

        public void Free(int place) => taken[place] = false;
    }
}
