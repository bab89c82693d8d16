using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery;

/// <summary>A whole park from above.</summary>
public sealed class ParkPage : IPage
{
    public void Open(Host host, SceneObject root)
    {
        _ = new SamplePark(root, new MeshStore());
        var camera = root.Create("camera").Add<CameraView>();
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(22 * MathF.PI / 180, 37 * MathF.PI / 180, 0);
        camera.Transform.Position = new Vector3(24.2f, 0, 22.5f) - camera.Transform.Forward * 28.2f;
    }
}
