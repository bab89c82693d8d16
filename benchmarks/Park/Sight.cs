using System.Numerics;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Benchmarks.Park;

/// <summary>Moves the camera over the grown park.</summary>
internal static class Sight
{
    /// <summary>The middle of the enclosures, where visitors, animals and staff meet.</summary>
    public static readonly Vector3 Homes = new(140, 0, 55);

    public static void LookAt(Vector3 place, float distance)
    {
        var camera = ParkInputComponent.Instance.CameraComponent;
        camera.Rig.Position += place - camera.Transform.Forward * distance - camera.Transform.Position;
    }

    /// <summary>A flight back and forth, nearer and turning.</summary>
    public static void Fly(int frame)
    {
        var camera = ParkInputComponent.Instance.CameraComponent;
        camera.Rig.Position += new Vector3(frame % 300 < 150 ? 0.4f : -0.4f, 0, frame % 400 < 200 ? 0.4f : -0.4f);
        camera.ZoomBy(frame % 200 < 100 ? 0.008f : -0.008f);
        camera.Rotate(0.5f, tween: false);
    }
}
