using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Rehab;

/// <summary>A tank on wheels, which is as large as its fish needs and goes wherever that swims.</summary>
public sealed class PatientTank : Component
{
    /// <summary>How much longer it is than the fish.</summary>
    private const float Room = 1.2f;

    /// <summary>Of its length, where the water ends.</summary>
    private const float WaterLevel = 0.63f;

    public ModelRenderer? Fish { get; set; }

    protected override void OnLateUpdate(float seconds)
    {
        if (Fish is not { Mesh.Bounds: var body, Transform: var fish }) return;
        var length = Room * fish.LocalScale.X * Math.Max(body.Size.Z, body.High.Y / WaterLevel);
        (Transform.Position, Transform.Yaw) = (Vector3.Transform(body.Middle, fish.ToWorld) with { Y = fish.Position.Y }, fish.Yaw);
        Transform.LocalScale = new(length);
    }
}
