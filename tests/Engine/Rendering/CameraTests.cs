/*
 * Checks the way from world to window and back for a camera that looks down at the origin at 45
 * degrees. Window coordinates count from the lower left, with the centre at (640, 360). A place is
 * projected with ToScreen and found again in two ways: by a ray to the ground, and by ToWorld,
 * which needs the depth that ToScreen left in Z.
 */
using System.Drawing;
using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine.Rendering;

public sealed class CameraTests
{
    private readonly CameraView camera = new World(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch))).Create("camera").Add<CameraView>();

    public CameraTests()
    {
        camera.Transform.Position = new Vector3(0, 10, -10);
        camera.Transform.LookAt(Vector3.Zero);
    }

    [Theory]
    [InlineData(0, 0, 640, 360)]
    [InlineData(0, 2, 640, 491)] // Farther away is higher up: the window begins below.
    [InlineData(2, 0, 844, 360)]
    public void A_place_of_the_ground_is_found_where_it_appears(float x, float z, float right, float up)
    {
        var place = new Vector3(x, 0, z);
        var screen = camera.ToScreen(place);
        Assert.Equal((right, up), (MathF.Round(screen.X), MathF.Round(screen.Y)));
        Near(place, camera.Ray(new(screen.X, screen.Y)).Ground()!.Value);
        Near(place, camera.ToWorld(new(screen.X, screen.Y), screen.Z));
        Assert.True(camera.Frustum.Sees(new Bounds(place, place + Vector3.One)));
    }

    /// <summary>
    /// From height 1, slope -0.001 reaches the ground after 1000 units of z; -0.0001 would need
    /// 10000 and counts as no meeting. With the ground at height 2 the meeting would lie behind the
    /// start.
    /// </summary>
    [Theory]
    [InlineData(-0.001f, 0, true)]
    [InlineData(-0.0001f, 0, false)]
    [InlineData(0, 0, false)]
    [InlineData(-0.001f, 2, false)]
    public void Sight_that_only_grazes_the_ground_meets_it_nowhere(float slope, float height, bool meets) =>
        Assert.Equal(meets, new Ray(Vector3.UnitY, new(0, slope, 1)).Ground(height) is not null);

    [Fact]
    public void What_lies_behind_is_told_apart_and_not_seen()
    {
        // Lies on the line of sight but behind the eye, so the sign of Z has to tell it apart.
        var behind = new Vector3(0, 20, -20);
        Assert.True(camera.ToScreen(behind).Z < 0);
        Assert.False(camera.Frustum.Sees(new Bounds(behind, behind + Vector3.One)));
        Assert.Null(camera.Ray(new Vector2(640, 5000)).Ground());
    }

    [Fact]
    public void A_camera_with_a_part_of_the_window_reckons_with_that_part()
    {
        // The right and lower half: its centre is 640 + 320 and 360 / 2.
        camera.Area = new RectangleF(0.5f, 0, 0.5f, 0.5f);
        Assert.Equal(new Rectangle(640, 0, 640, 360), camera.Pixels);
        var middle = camera.ToScreen(Vector3.Zero);
        Assert.Equal((960, 180), (MathF.Round(middle.X), MathF.Round(middle.Y)));
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"expected {expected}, was {actual}");
}
