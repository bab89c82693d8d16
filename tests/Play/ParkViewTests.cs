/*
 * Drags the park with the pointer and checks that the grabbed spot of ground follows it, by
 * casting a ray through the pixel before and after.
 */
using System.Numerics;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Tests.Play;

public sealed class ParkViewTests : PlayTest
{
    private static readonly Vector2 Middle = new(640, 360);

    private static ParkInputComponent View => ParkInputComponent.Instance;

    [Fact]
    public void The_place_that_is_grabbed_stays_under_the_pointer()
    {
        Enter();
        game.Picture("park-view");
        var grabbed = GroundAt(Middle);
        game.Player.Drag(Middle, Middle + new Vector2(150, -80));
        // The spot may be off by less than 2.5 units.
        Near(grabbed, GroundAt(Middle + new Vector2(150, -80)), 2.5f);
        game.Picture("park-view-dragged");
    }

    /// <summary>
    /// Throws if the ray misses the ground, so the pixels must show some.
    /// </summary>
    private static Vector3 GroundAt(Vector2 pixels) => View.CameraComponent.View.Ray(pixels).Ground()!.Value;

    private static void Near(Vector3 expected, Vector3 actual, float most) =>
        Assert.True(Vector3.Distance(expected, actual) < most, $"{actual} is not near {expected}.");

    /// <summary>
    /// The view is used only once the park is initialized.
    /// </summary>
    private void Enter()
    {
        game.Start();
        game.Until(() => game.Service<IInstanceManager>().Own.ParkManager.IsInitialized, "the park is there");
        game.Run(1);
    }
}
