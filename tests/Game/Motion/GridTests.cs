using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Tests.Game.Motion;

public sealed class GridTests
{
    private static readonly Vector2D Middle = new(1.5f, 1.5f);

    // Three by three, each cell holding its index.
    private readonly Grid<int> grid = new(new(0.3f, 0.3f, 2, 2), 1);

    public GridTests()
    {
        var index = 0;
        grid.Clear(() => index++);
    }

    [Fact]
    public void Cells_are_found_by_position()
    {
        Assert.Equal((new(0, 0, 3, 3), 3, 9, 0.70710677f), (grid.Region, grid.Stride, grid.CellCount, grid.CellRadius));
        Assert.Equal((3, 8, 0), (grid.Sample(new(-4, 1.2f)), grid.Sample(new(1e20f, 3)), grid.Sample(Vector2D.Void)));
        Assert.Equal((0, 3), (grid.SampleOrDefault(new(0.005f, 1.2f)), grid.SampleOrDefault(new(0.02f, 1.2f))));
        Assert.Equal((new(3.5f, 0.5f), Middle), (grid.NeighbourCellCenter(new(2.9f, 0.6f)), grid.NeighbourCellCenter(Middle)));
    }

    [Fact]
    public void Cells_are_walked_in_a_fixed_order()
    {
        Assert.Equal([0, 3, 6, 1, 4, 7, 2, 5, 8], grid.CellsCenters.Select(grid.Sample));
        Assert.Equal([4, 7, 5, 8], grid.CellsCentersInRegion(new(1.2f, 1.2f, 5, 5)).Select(grid.Sample));
        Assert.Equal([0, 1], grid.SampleRegion(new(0, 0, 2, 1)));
        Assert.Empty(grid.SampleRegion(new(4, 0, 2, 1)));
        Assert.Equal([5, 7, 3, 1], grid.Sample4Connected(Middle));
        Assert.Equal([5, 7, 3, 1, 2, 8, 6, 0], grid.Sample8Connected(Middle));
        Assert.Equal([1, 3, 4], grid.Sample8Connected(Vector2D.Zero));
        Assert.Equal([0, 1, 2, 5, 8, 7, 6, 3], grid.SamplePerimeter(grid.Region));
        Assert.Equal([0, 1, 2, 1], grid.SamplePerimeter(new(0, 0, 3, 1)));
        Assert.Equal([1, 4, 7, 4], grid.SamplePerimeter(new(1, 0, 1, 3)));
        Assert.Equal([4], grid.SamplePerimeter(new(Middle, Vector2D.Zero)));
        Assert.Equal([4, 5, 8, 7, 6, 3, 0, 1, 2], grid.SampleRegionOutward(grid.Region));
        Assert.Equal([4, 3, 5, 1, 7, 0, 8, 2, 6], grid.SampleOutward(Middle, 1));
    }

    [Theory]
    [InlineData(0.75f, 0.5f, 0.25f, 0.25f)]
    [InlineData(1.75f, 0.5f, 3.25f, 1)]
    [InlineData(2.25f, 0.9f, 7.75f, 10)]
    [InlineData(9, 9, 10, 10)]
    public void Numbers_blend_between_centres_and_steps_can_stay_sharp(float x, float y, float blended, float sharp)
    {
        var field = new ScalarGrid(new(0, 0, 3, 1), 1) { RawData = { [1] = 1, [2] = 10 } };
        Near.Equal(blended, field.SampleLerp(new(x, y)));
        Near.Equal(sharp, field.Sample(new(x, y), ScalarGrid.SamplingMethod.SmartLerp));
    }

    [Fact]
    public void Arrows_that_disagree_can_blend_without_shrinking()
    {
        var field = new VectorGrid(new(0, 0, 1, 2), 1) { RawData = { [0] = new(6, 0), [1] = new(0, 8) } };
        var between = new Vector2D(0.5f, 1);
        Near.Equal(new(3, 4), field.SampleBlerp(between));
        Near.Equal(new(4.2f, 5.6f), field.SampleSmooth(between));
        Near.Equal(new(0.3f, 0.4f), field.SampleSmoothStepped(between, 6, 8));
        Near.Equal(new(0, 0.25f), field.SampleLinStepped(between, 7, 11));
    }
}
