/*
 * Checks that FreeMoment ends as soon as something claims the player and returns only some time
 * after that is over. Each case plays one pair of steps on a fresh TurnsStage, whose constructor
 * has already let enough time pass for a free moment.
 */
using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Tests.Game.Ui.Queue;

public sealed class FreeMomentTests
{
    [Theory]
    [InlineData("open Lion", "close Lion")]
    [InlineData("restack Lion", "close Lion")]
    [InlineData("ask One", "answer")]
    [InlineData("fail Oh", "answer")]
    [InlineData("load", "loaded")]
    [InlineData("leave", "come")]
    [InlineData("take", "put")]
    [InlineData("prepare", "tidy")]
    [InlineData("play", "applaud")]
    public void It_is_over_while_the_player_has_something_before_him_and_comes_a_moment_after_that(string begins, string ends)
    {
        using var stage = new TurnsStage();
        Assert.True(FreeMoment.IsNow);
        stage.Do(begins);
        Assert.False(FreeMoment.IsFree);
        // Three seconds would be enough for a free moment, so it is the open claim that prevents
        // it, not the delay.
        stage.Do("look");
        Assert.False(FreeMoment.IsNow);
        stage.Do(ends);
        stage.Do("wait");
        // Nothing claims the player any more, but 0.3 seconds are too short: IsFree turns true
        // first, and IsNow follows after the delay.
        Assert.Equal((true, false), (FreeMoment.IsFree, FreeMoment.IsNow));
        stage.Do("look");
        Assert.True(FreeMoment.IsNow);
    }
}
