using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering;

/// <summary>How large the skin of a figure is, for effects that cover it evenly.</summary>
public static class GeometryUtils
{
    /// <summary>Of all that is moved by bones and in sight, on the object and below it.</summary>
    public static float GetObjectSurfaceArea(SceneObject? thing) =>
        thing?.FindAllBelow<ModelRenderer>().Where(static model => model.Mesh?.Bones.Count > 0).Sum(GetMeshSurfaceArea) ?? 0;

    /// <summary>At the scale of its own object, whatever that of those above it.</summary>
    public static float GetMeshSurfaceArea(ModelRenderer model)
    {
        if (model.Mesh is not { Corners: var corners, Triangles: var triangles }) return 0;
        var twice = 0f;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var first = corners[triangles[i]].Position;
            twice += Vector3.Cross(corners[triangles[i + 1]].Position - first, corners[triangles[i + 2]].Position - first).Length();
        }
        var scale = model.Transform.LocalScale;
        return twice / 2 * MathF.Pow(MathF.Abs(scale.X * scale.Y * scale.Z), 2f / 3);
    }
}
