/*
 * Checks the easing functions that Tweener hands out for the values of its enum, at chosen moments
 * and at their end.
 */
using Halvorn.Fennic.Ui.Kit.Effects;
using static Halvorn.Fennic.Ui.Kit.Effects.Tweener.TweenerFunction;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class TweenerTests
{
    /// <summary>
    /// Time and share are fractions, turned into a run from 3 by 10 over a duration of 2. Half of
    /// QuadEaseOut is 3 + 10 * 0.75 = 10.5. Elastic curves don't begin exactly at their start
    /// value. The bare number 41 gives a straight line that runs on past the end.
    /// </summary>
    [Theory]
    [InlineData(QuadEaseOut, 0.5, 0.75)]
    [InlineData(ExpoEaseOut, 0.5, 0.96875)]
    [InlineData(CircEaseOut, 0.5, 0.866025)]
    [InlineData(BounceEaseOut, 0.5, 0.765625)]
    [InlineData(BackEaseOut, 0.5, 1.087697)]
    [InlineData(ElasticEaseOut, 0.5, 1.015625)]
    [InlineData(ElasticEaseIn, 0, -0.000488)]
    [InlineData(ElasticEaseInOut, 0, 0.000085)]
    [InlineData(ElasticEaseOutIn, 0.5, 0.499756)]
    [InlineData(SineEaseInOut, 0.25, 0.353553)]
    [InlineData(SineEaseInOut, 0.75, 0.646447)]
    [InlineData(CubicEaseOutIn, 0.75, 0.5625)]
    [InlineData((Tweener.TweenerFunction)41, 1.5, 1.5)]
    public void Value_on_the_way(Tweener.TweenerFunction function, double time, double share) =>
        Assert.Equal(3 + 10 * share, Tweener.GetTweener(function)(2 * time, 3, 10, 2), 1e-5);

    [Fact]
    public void Each_is_found_by_its_number_and_arrives() => Assert.All(Enum.GetValues<Tweener.TweenerFunction>(), static function =>
    {
        var ease = Tweener.GetTweener(function);
        // The delegate must point to a method named like the enum value, so a lambda or a rename
        // on one side only fails here.
        Assert.Equal($"{function}", ease.Method.Name);
        Assert.Equal(13, ease(2, 3, 10, 2), 1e-9);
    });
}
