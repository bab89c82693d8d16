/*
 * Checks the time rules of a shell game that starts at ten and has four cycles of an hour each.
 * Times are seconds, and the cases sit on the edges, where the rules do not all switch at the same
 * moment.
 */
using Halvorn.Fennic.Rules.ShellGame;

namespace Halvorn.Tests.Server.ShellGame;

public sealed class ShellCyclesTests
{
    private const int Hour = 3600;

    private static readonly ShellCycles FromTen = new(10 * Hour, Hour);

    /// <summary>
    /// The game runs after 10:00 up to and including 14:00. At 13:00 a new cycle has begun with 0
    /// minutes gone, yet the last one is reported only from the next moment on, and it stays so
    /// after the end.
    /// </summary>
    [Theory]
    [InlineData(10, 0, false, false, 0)]
    [InlineData(12, 30, true, false, 30)]
    [InlineData(13, 0, true, false, 0)]
    [InlineData(13, 1, true, true, 1)]
    [InlineData(14, 0, true, true, 0)]
    [InlineData(14, 1, false, true, 1)]
    public void A_game_has_four_cycles_and_the_last_one_is_for_buying(int hour, int minute, bool runs, bool isLast, int minutesSince)
    {
        var now = hour * Hour + minute * 60;
        Assert.Equal(
            (runs, isLast, minutesSince * 60), (FromTen.RunsAt(now), FromTen.IsLastCycle(now), (int)FromTen.SinceCycleBegan(now)));
    }

    [Fact]
    public void What_is_opened_as_a_cycle_begins_belongs_to_it()
    {
        Assert.True(FromTen.IsThisCycle(opened: 12 * Hour, now: 12 * Hour + 1800));
        Assert.False(FromTen.IsThisCycle(opened: 12 * Hour - 1, now: 12 * Hour));
        // At the very start of a cycle the next one is a full hour away, not zero.
        Assert.Equal(Hour, FromTen.UntilNextCycle(12 * Hour));
    }
}
