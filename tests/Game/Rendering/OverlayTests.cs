/*
 * Checks what is drawn over the park: interface elements that follow a place in the world, and the
 * lines, spheres and arrows of GraphicsVisualizer. The tests build a world without a window and
 * move it on by hand, since drawings vanish only when the end of the frame is resumed. What is
 * drawn turns up as ModelRenderer objects, whose bounds, order and active state are compared.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Scenes;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Tests.Game.Rendering;

/// <summary>What is drawn over the park.</summary>
public sealed class OverlayTests
{
    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));

    /// <summary>
    /// The camera stands at the origin and looks along z. So (100, 0, 10) lies far outside at the
    /// side, and (0, 0, -10) is behind it.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, true)]
    [InlineData(3, 1, 10, true)]
    [InlineData(100, 0, 10, false)]
    [InlineData(0, 0, -10, false)]
    public void An_element_stays_over_its_place_as_long_as_that_is_in_sight(float x, float y, float z, bool seen)
    {
        var camera = world.Create("camera").Add<CameraView>();
        var canvas = world.Create("canvas").Add<CanvasRoot>();
        world.System<CanvasStage>().Layout(1280, 720);
        var element = canvas.Object.Create("pin").Add(new Element { Size = new(20) });
        var pin = element.Object.Add(new Pin { WorldPosition = new(x, y, z), ManualOffsetY = 40 });
        pin.UpdatePosition();
        Assert.Equal(seen, element.Object.Active);
        // The position is compared only for an element in sight. ManualOffsetY is added on the
        // screen, after the projection, so 40 means the same at any distance.
        if (seen) Assert.Equal(camera.ToScreen(pin.WorldPosition).AsVector2() + new Vector2(0, 40), element.Position);
    }

    [Fact]
    public void Lines_last_a_frame_and_buffers_until_they_are_cleared()
    {
        var draw = world.System<GraphicsVisualizer>();
        Assert.True(draw.AddNewCommandBuffer("way"));
        Assert.False(draw.AddNewCommandBuffer("way"));
        draw.DrawLine(Vector3.Zero, new(0, 0, 5), Material.Plain, 0.1f);
        draw.DrawLine(new(1, 0, 1), new(4, 4, 1), Material.Plain, 0.2f, "way");
        // A width of 0.1 reaches 0.05 to each side. The second line, 0.2 wide, ends at z = 1.1 but
        // no higher than y = 4, because lines are widened sideways and not upwards.
        var bounds = world.FindAll<ModelRenderer>().Select(static line => line.Bounds).ToArray();
        Near(new(-0.05f, 0, 0), bounds[0].Low);
        Near(new(0.05f, 0, 5), bounds[0].High);
        Near(new(4, 4, 1.1f), bounds[1].High);

        // The end of the frame discards the line without a buffer, and ClearAway then removes it
        // from the world. The one in "way" is left.
        world.Routines.ResumeEndOfFrame();
        world.ClearAway();
        Assert.Single(world.FindAll<ModelRenderer>());
        draw.ClearCommandBuffer("way");
        Assert.Empty(world.FindAll<ModelRenderer>());
        Assert.Equal((402, 768), (GraphicsVisualizer.SphereMesh.Corners.Length, GraphicsVisualizer.SphereMesh.TriangleCount));
    }

    [Fact]
    public void A_disabled_buffer_is_seen_once_when_it_is_executed_under_its_new_name_and_in_its_order()
    {
        var draw = world.System<GraphicsVisualizer>();
        draw.AddNewCommandBuffer("way");
        draw.DrawSphere(Material.Plain, Vector3.Zero, 1, "way");
        // The sphere must be gone for good, or five objects would be seen further down instead of
        // four.
        draw.ClearCommandBuffer("way");
        draw.DrawLines([Vector3.Zero, Vector3.UnitX], [Vector3.UnitZ, Vector3.One], Material.Plain, 0.1f, "way");
        draw.SetCommandBufferName("way", "route");
        draw.SetCommandBufferRenderOrder("route", 3);
        draw.DrawArrow(Material.Plain, horizontalOnly: true, Vector3.Zero, Vector3.UnitZ, 0.2f, 30, 0.1f, "route");
        Assert.True(draw.DisableCommandBuffer("route"));
        // The old name no longer leads to the buffer, so nothing appears.
        draw.ExecuteCommandBuffer("way");
        Assert.Empty(Seen());

        draw.ExecuteCommandBuffer("route");
        // Two lines and the two parts of the arrow. The order was set between them, so it has to
        // apply to what was in the buffer and to what came later.
        Assert.Equal([3, 3, 3, 3], Seen());
        world.Routines.ResumeEndOfFrame();
        Assert.Empty(Seen());
        // Starts and ends must be equally many; one start without an end is refused.
        Assert.Throws<ArgumentException>(() => draw.DrawLines([Vector3.Zero], [], Material.Plain, 1));

        // Objects of a disabled buffer exist but are inactive, so the filter decides what counts
        // as seen.
        int[] Seen() => [.. world.FindAll<ModelRenderer>().Where(static drawn => drawn.Object.Active).Select(static drawn => drawn.Order)];
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{actual} is not {expected}.");

    private sealed class Pin : MoveToSceneObject
    {
        /// <summary>
        /// Without this flag the element would not be deactivated when its place is out of sight,
        /// which two of the cases above expect.
        /// </summary>
        public Pin() => DisableIfInvisble = true;
    }
}
