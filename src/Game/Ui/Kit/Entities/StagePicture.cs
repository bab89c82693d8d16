using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>
/// Shows a small scene of the game's models, alive. It is a file in "stages", which the camera sees from the front: three units wide
/// and two high, with its feet at the lower edge.
/// </summary>
public sealed class StagePicture : PreviewImage
{
    private const float Distance = 12, Tilt = 0.14f, Middle = 0.95f, High = 2.3f, Wide = 3.2f;

    private SceneObject? scene;

    /// <summary>The name of the file. None shows nothing.</summary>
    public string Stage
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Clear();
        }
    } = "";

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        if (Stage == "" || Width == 0) return;
        // What is still being pressed comes later.
        if (scene is not null) Reveal(scene);
        else Raise();
    }

    protected override void OnDisable()
    {
        Clear();
        base.OnDisable();
    }

    private void Raise()
    {
        scene = World.Create("stage");
        scene.Transform.Position = Stand;
        Template.Load($"stages/{Stage}").Create(scene);
        var camera = Film(scene);
        var half = MathF.Max(High, Wide * Height / Width) / 2;
        camera.FieldOfView = 2 * MathF.Atan(half / Distance) * 180 / MathF.PI;
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(0, Tilt, 0);
        camera.Transform.Position = Stand + new Vector3(0, Middle, 0) - camera.Transform.Forward * Distance;
    }

    private void Clear()
    {
        scene?.Destroy();
        scene = null;
        StopFilming();
    }
}
