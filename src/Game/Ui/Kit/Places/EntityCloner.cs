using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;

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

    /// <returns>None if there is nothing to be seen of it.</returns>
    public static SceneObject? Clone(GameEntity? entity, Vector3 position, Quaternion rotation) =>
        entity?.Renderer is MeshRenderModule { TemplateInstance: { } look } ? Clone(look, position, rotation) : null;

    public static SceneObject Clone(SceneObject org, Vector3 position, Quaternion rotation)
    {
        var copy = org.Copy(null);
        (copy.Transform.Position, copy.Transform.Rotation) = (position, rotation);
        return copy;
    }
}
