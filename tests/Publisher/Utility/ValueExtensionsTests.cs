/*
 * Checks small conversions of numbers, vectors and colours, the scaling of images, and the placing
 * of things on terrain.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering.Terrain;
using Marvet.Extensions;
using SkiaSharp;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class ValueExtensionsTests
{
    /// <summary>
    /// Multiples of 5 stay as they are. A negative value goes to 0, so a plain ceiling, which would
    /// turn -7 into -5, cannot take its place.
    /// </summary>
    [Theory]
    [InlineData(12.5f, 15)]
    [InlineData(10, 10)]
    [InlineData(2.5f, 5)]
    [InlineData(-7, 0)]
    public void Numbers_round_up_to_the_next_step(float value, int rounded) => Assert.Equal(rounded, value.RoundToNextNumberStep(5));

    [Fact]
    public void Vectors_turn_counter_clockwise_and_lie_down_on_the_ground()
    {
        // The angle is in degrees. The result is compared by distance, as the sine and cosine are
        // not exact in floating point.
        Assert.True(Vector2.Distance(Vector2.UnitY, Vector2.UnitX.Rotate(90)) < 1e-6);
        Assert.Equal(new Vector3(1, 0, 2), new Vector2(1, 2).ToVector3());
        Assert.Equal(new Vector2(1, 3), new Vector3(1, 2, 3).ToVector2());
        Assert.Equal((32, 0), ((-1).CountBits(), 0.CountBits()));
    }

    /// <summary>
    /// Each channel moves away from a grey p by the factor: p + (channel - p) × change. For pure
    /// red p is √0.299 = 0.5468, so factor 2 gives 0.5468 + 0.4532 × 2 = 1.4532. Results are not
    /// clamped to 0 to 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5468f, 0.5468f)]
    [InlineData(1, 1, 0)]
    [InlineData(2, 1.4532f, -0.5468f)]
    public void Colours_get_stronger_or_greyer(float change, float red, float other)
    {
        var changed = new SKColorF(1, 0, 0, 0.5f).ChangeSaturation(change);
        Assert.Equal(red, changed.Red, 1e-3);
        Assert.Equal(other, changed.Blue, 1e-3);
        // Opacity is not carried over: 0.5 went in.
        Assert.Equal(1, changed.Alpha);
        Assert.Equal(("#FF0000", "#FF000080"), (new SKColorF(1, 0, 0, 0.5f).Hex(), new SKColorF(1, 0, 0, 0.5f).HexRGBA()));
    }

    /// <summary>
    /// The longer side gets the 50, and the other follows in proportion.
    /// </summary>
    [Theory]
    [InlineData(200, 100, 50, 25)]
    [InlineData(100, 200, 25, 50)]
    public void Images_keep_the_form_of_their_picture(int width, int height, float across, float down)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var image = new Image { Sprite = new Sprite("sample", surface.Snapshot()) };
        image.ScaleNative(50);
        Assert.Equal(new Vector2(across, down), image.Size);
    }

    [Fact]
    public void Things_are_set_down_on_the_ground()
    {
        var world = new Stage().World;
        var ground = world.Create("ground").Add(new Ground(4, 4, new GroundKind(default, default, default)));
        ground.Transform.Position = new Vector3(0, 2, 0);
        var thing = world.Create("thing").Transform;
        thing.Position = new Vector3(1, 9, 2);
        ground.SnapToTerrain(thing);
        // Only the height changes, from 9 to just above the 2 at which the ground lies.
        Assert.Equal(new Vector3(1, 2.025f, 2), thing.Position);
    }
}
