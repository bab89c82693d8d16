using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>Copies things of the park, and cameras to look at them, for the pictures that windows show.</summary>
public static class EntityCloner
{
    /// <summary>A camera that draws into a picture gets another of its own.</summary>
    public static CameraView Clone(string name, CameraView org, Vector3 position, Quaternion rotation)
    {
        var camera = Clone(org.Object, position, rotation).Find<CameraView>()!;
        camera.Object.Name = name;
        if (org.Target is { } target) camera.Target = new(target.Width, target.Height);
        return camera;
    }

    public static SceneObject Clone(SceneObject org, Vector3 position, Quaternion rotation)
    {
        var copy = org.Copy(null);
        (copy.Transform.Position, copy.Transform.Rotation) = (position, rotation);
        return copy;
    }
}
