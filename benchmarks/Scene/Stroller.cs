/*
 * Swings a model's bones between rest and one applied pose while its object walks a circle, both
 * driven by one running time.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Benchmarks.Scene;

/// <summary>Walks in circles, with other bones in every frame.</summary>
internal sealed class Stroller(ModelRenderer model, Pose step, float begin) : Component
{
    private readonly Matrix4x4[] forth = step.Apply(model.Mesh!.Bones), bones = new Matrix4x4[model.Mesh.Bones.Count];
    private float time = begin * 10;

    protected override void OnUpdate(float seconds)
    {
        time += seconds;
        var share = 0.5f + 0.5f * MathF.Sin(time * 6);
        for (var i = 0; i < bones.Length; i++) bones[i] = Matrix4x4.Lerp(Matrix4x4.Identity, forth[i], share);
        model.Bones = bones;
        // 20 degrees a second close the circle in 18 seconds; at half a unit a second its radius
        // is about 1.4.
        Transform.Yaw = time * 20;
        Transform.LocalPosition += Transform.Forward * 0.5f * seconds;
    }
}
