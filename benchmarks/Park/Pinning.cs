using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Benchmarks.Park;

/// <summary>Shows pins over things that are all in sight, and tells what they add to a frame.</summary>
internal static class Pinning
{
    private const int Pins = 200;

    public static string Measure(World world)
    {
        using var meter = new FrameMeter(world);
        var camera = ParkInputComponent.Instance.CameraComponent;
        var all = ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntities()
            .Select(static thing => thing.GetModule<PinModule>()).OfType<PinModule>().ToList();
        // The flowers at the far end stand so close together that all pins fit into the window.
        var middle = new Vector3(100, 0, all.Max(static thing => thing.GetPinPosition().Z) - 20);
        var things = all.OrderBy(thing => Vector3.Distance(thing.GetPinPosition(), middle)).Take(Pins).ToList();
        var (before, start) = (camera.Rig.Position, camera.Rig.Position + middle - camera.GetCurrentWorldViewPosition());

        foreach (var thing in things) thing.ShowPin(new("water", PinBaseType.RedPin));
        Settle();
        var (moving, resting) = (meter.Run(Sway), meter.Run());
        var seen = world.FindAll<Pin>().Count();
        foreach (var thing in things) thing.HideAllPins();
        Settle();
        var (movingWithout, restingWithout) = (meter.Run(Sway), meter.Run());
        camera.Rig.Position = before;
        return $"{things.Count} pins, {seen} of them in sight, add {moving.Time - movingWithout.Time:F2} ms to a frame "
            + $"while the view moves; at rest {resting.Time - restingWithout.Time:F2} ms "
            + $"and {resting.Garbage - restingWithout.Garbage} bytes of garbage";

        // Pins take their time to come and go, however fast the frames run.
        void Settle()
        {
            for (var end = world.Clock.Time + 1; world.Clock.Time < end;) meter.Run(Sway);
        }

        void Sway(int frame) => camera.Rig.Position = start + Vector3.UnitX * MathF.Sin(frame / 10f);
    }
}
