/*
 * Tests number permutations, the ids built on them, and plane and space geometry. A permutation
 * maps an index to another one by a formula, and ids are taken from it in turn, so they look mixed
 * but don't repeat. The geometry tests use small figures whose results can be checked by hand.
 */
using System.Numerics;
using MarvetCore.Helper;
using MarvetCore.Marvet.Helper;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class MathUtilitiesTests
{
    [Fact]
    public void A_formula_mixes_up_a_range()
    {
        var mixed = new MathUtilities.Permutation(7, new MathUtilities.RandomSequence(1)) { Init = 2, Mul = 3 };
        // The formula is (index + Init) * Mul modulo the size: index 0 gives 2 * 3 = 6, index 1
        // gives 9 mod 7 = 2. Mul must share no factor with the size, or numbers would repeat.
        Assert.Equal([6, 2, 5, 1, 4, 0, 3], Enumerable.Range(0, 7).Select(mixed.GetPermutatedIndex));

        var drawn = new MathUtilities.Permutation(1000, new MathUtilities.RandomSequence());
        Assert.Equal(1000, Enumerable.Range(0, 1000).Select(drawn.GetPermutatedIndex).Distinct().Count());
        var table = new MathUtilities.Permutation(100, 0);
        Assert.Equal(Enumerable.Range(0, 100), Enumerable.Range(0, 100).Select(table.GetPermutatedIndexAlt).Order());

        var endless = new MathUtilities.Permutation(int.MaxValue, new MathUtilities.RandomSequence()) { Init = 0, Mul = 3 };
        // The product wraps round in 32 bits, so the expected index is negative: 3000000000
        // becomes -1294967296.
        Assert.Equal(unchecked(1000000000 * 3), endless.GetPermutatedIndex(1000000000));
    }

    [Fact]
    public void Ids_that_were_read_back_are_left_out()
    {
        var first = new Uid();
        // Ids are counted across the process and other tests may have taken some, so the place of
        // this one is looked up first; it has to be among the first hundred.
        var number = Enumerable.Range(0, 100).First(i => Uid.Permutation.GetPermutatedIndex(i) == first);
        // Reading back an id two places ahead moves the counter behind it, so the next new id is
        // the third and no id is given out twice.
        new Uid { Id = Uid.Permutation.GetPermutatedIndex(number + 2) }.OnDeserializedMethod(default);
        Assert.Equal(Uid.Permutation.GetPermutatedIndex(number + 3), new Uid().Id);
    }

    /// <summary>
    /// 1 means inside, -1 outside and 0 on the edge, corners included.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 1)]
    [InlineData(2, 0.5f, -1)]
    [InlineData(1, 0.5f, 0)]
    [InlineData(0.5f, 0, 0)]
    [InlineData(0, 0, 0)]
    public void Points_lie_inside_outside_or_on_the_edge(float x, float y, int side) =>
        Assert.Equal(side, MathUtilities.JordanAlgorithm(new Vector2(x, y), [new(0, 0), new(1, 0), new(1, 1), new(0, 1)]));

    [Fact]
    public void Lines_and_polygons()
    {
        Assert.Equal(new Vector2(3, 0), MathUtilities.NearestPointOnLine(Vector2.Zero, new Vector2(5, 0), new Vector2(3, 4)));
        Assert.True(MathUtilities.LineLineIntersectionPoints(new(0, 1, 0), new(2, 1, 0), new(1, 0, 0), new(1, 2, 0), out var meeting));
        Assert.Equal(new Vector3(1, 1, 0), meeting);
        // This variant takes a point and a direction for each line. The first pair is parallel and
        // the second passes without touching, so neither meets.
        Assert.False(MathUtilities.LineLineIntersection(Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Vector3.UnitX, out _));
        Assert.False(MathUtilities.LineLineIntersection(Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, out _));
        Assert.Equal((6, 1), (MathUtilities.GetGreatestCommonFactor(12, 18), MathUtilities.GetGreatestCommonFactor(7, 3)));

        var stage = new Stage();
        var corners = new[] { new Vector3(0, 5, 0), new(4, 5, 0), new(4, 5, 2), new(0, 5, 2) }.Select(place =>
        {
            var corner = stage.World.Create("corner");
            corner.Transform.Position = place;
            return corner;
        }).ToArray();
        // Height is left out: x and z make the plane, so the corners average to (2, 1), and a
        // point at height 0 lies inside corners at height 5.
        Assert.Equal(new Vector2(2, 1), MathUtilities.GetCentroidIn2D(corners));
        Assert.Equal(1, MathUtilities.JordanAlgorithm(new Vector3(1, 0, 1), corners));
    }
}
