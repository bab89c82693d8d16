/*
 * Checks which kind of ground counts at a place and what height and water level follow from it.
 * Kinds are laid as rectangles, given by x, z, width and depth, on separate layers of one 20 by 20
 * ground, and the queries for height and water then combine the layers that overlap.
 */
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine.Rendering;

public sealed class GroundTests
{
    private static readonly GroundKind Grass = new(GroundStyle.Soil, 0x67A340, 0x8DBD52), Pond = new(GroundStyle.Water, 0x8FE3D6, 0x2F9FC4),
        Slabs = new(GroundStyle.Slabs, 0xDDB88A, 0xEFD3AA);

    private readonly Ground ground =
        new World(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch))).Create("ground").Add(new Ground(20, 20, Grass));

    [Fact]
    public void The_topmost_kind_counts_and_comes_off_again()
    {
        ground.Lay(GroundLayer.Land, Pond, 4, 4, 6, 6);
        ground.Lay(GroundLayer.Floor, Grass, 4, 4, 2, 2);
        // Reaches from 18 to 27, past the edge at 20, and is cut off there.
        ground.Lay(GroundLayer.Paving, Slabs, 18, 18, 9, 9);
        Assert.Equal(Slabs, ground.KindAt(GroundLayer.Paving, 19, 19));
        Assert.Null(ground.KindAt(GroundLayer.Paving, 20, 20));

        Assert.Equal(0, ground.HeightAt(4.5f, 4.5f), 2);
        // Null takes the floor off and brings back the pond laid beneath it.
        ground.Lay(GroundLayer.Floor, null, 4, 4, 2, 2);
        Assert.Equal(Pond, ground.KindAt(GroundLayer.Land, 4, 4));
        Assert.True(ground.HeightAt(6, 6) < -0.3f);
    }

    [Theory]
    [InlineData(3.5f, 0.02f, null)]
    [InlineData(7.5f, -0.45f, Ground.WaterLevel)]
    [InlineData(10.5f, 0f, null)]
    [InlineData(14.5f, 2f, 3.5f)]
    public void Islands_bridges_and_tanks_keep_their_height_in_the_sea(float x, float height, float? water)
    {
        ground.Lay(GroundLayer.Land, Pond, 0, 0, 20, 20);
        ground.Lay(GroundLayer.Land, Grass with { Lift = 0.02f }, 2, 6, 3, 4);
        ground.Lay(GroundLayer.Paving, Slabs, 10, 0, 1, 20);
        // The tank is lifted by 2 and flooded 1.5 deep, hence water at 3.5.
        ground.Lay(GroundLayer.Floor, Grass with { Lift = 2, Flood = new(Pond, 1.5f) }, 14, 6, 4, 4);
        Assert.Equal(height, ground.HeightAt(x, 8), 2);
        Assert.Equal(water, ground.WaterAt(x, 8));
    }

    [Fact]
    public void The_land_sinks_toward_the_middle_of_a_pond_and_stays_level_around_it()
    {
        ground.Lay(GroundLayer.Land, Pond, 5, 5, 6, 6);
        // Heights are asked in world coordinates: 102 is 2 on the ground, outside the pond, and
        // 108 is its middle, 8.
        ground.Transform.Position = new(100, 0, 0);
        float[] heights = [.. new[] { 102, 105.2f, 106, 108 }.Select(x => ground.HeightAt(x, 8))];
        Assert.Equal(0, heights[0]);
        Assert.Equal(heights.OrderDescending(), heights);
        Assert.Equal(-0.45f, heights[^1], 2);
    }
}
