using System.Numerics;
using Marvet.Extensions;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class ValueExtensionsTests
{
    [Theory]
    [InlineData(12.5f, 15)]
    [InlineData(10, 10)]
    [InlineData(2.5f, 5)]
    [InlineData(-7, 0)]
    public void Numbers_round_up_to_the_next_step(float value, int rounded) => Assert.Equal(rounded, value.RoundToNextNumberStep(5));

    [Fact]
    public void Vectors_turn_counter_clockwise_and_lie_down_on_the_ground()
    {
        Assert.True(Vector2.Distance(Vector2.UnitY, Vector2.UnitX.Rotate(90)) < 1e-6);
        Assert.Equal(new Vector3(1, 0, 2), new Vector2(1, 2).ToVector3());
        Assert.Equal(new Vector2(1, 3), new Vector3(1, 2, 3).ToVector2());
        Assert.Equal((32, 0), ((-1).CountBits(), 0.CountBits()));
    }
}
