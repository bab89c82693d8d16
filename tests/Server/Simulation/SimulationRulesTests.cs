/*
 * Checks the pure rules behind the simulation with plain numbers and no server: time away, litter
 * in bins, understaffed work and the division of earnings.
 */
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Tests.Server.Simulation;

public sealed class SimulationRulesTests
{
    /// <summary>
    /// Seconds are cut down to full minutes and kept between 0 and 86400, so 179 becomes 120 and
    /// -500 becomes 0. The player counts as away at 180 seconds but not yet at 120.
    /// </summary>
    [Theory]
    [InlineData(59, 0, false)]
    [InlineData(179, 120, false)]
    [InlineData(180, 180, true)]
    [InlineData(200000, 86400, true)]
    [InlineData(-500, 0, false)]
    public void Time_away_is_counted_in_whole_minutes_of_one_day(double passed, int seconds, bool away) =>
        Assert.Equal((seconds, away), (Absence.Seconds(passed), Absence.WasAway(Absence.Seconds(passed))));

    /// <summary>
    /// One unit in a bin stands for 100 litter, and bins hold 10. In the second row 730 litter
    /// makes seven units, but only 2 + 1 + 2 go in because the middle bin already holds 9, so 500
    /// is handled. In the third row the empty bin is served but not counted as emptied.
    /// </summary>
    [Theory]
    [InlineData(730, new[] { 0, 0, 0 }, 3, new[] { 0, 0, 0 }, 7, 3, 700)]
    [InlineData(730, new[] { 0, 9, 0 }, 0, new[] { 2, 10, 2 }, 0, 0, 500)]
    [InlineData(50, new[] { 4, 0, 1 }, 3, new[] { 0, 0, 0 }, 5, 2, 0)]
    [InlineData(100, new[] { 0, 0, 0 }, 1, new[] { 0, 0, 0 }, 1, 1, 100)]
    public void Litter_goes_into_the_bins_and_out_of_those_that_are_served(
        int litter, int[] contents, int served, int[] after, int collected, int emptied, int handled)
    {
        Assert.Equal(new BinRound(collected, emptied, handled), Litter.FillBins(contents, [10, 10, 10], served, litter));
        // FillBins changes the array it is given, so this check has to follow the call.
        Assert.Equal(after, contents);
    }

    /// <summary>
    /// The share is work × people / required, rounded down: 10 × 2 / 4 = 5, while 2 × 1 / 3 gives
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(10, 2, 4, 5)]
    [InlineData(2, 1, 3, 0)]
    [InlineData(10, 4, 4, 10)]
    public void Too_few_people_manage_their_share(int work, int people, int required, int done) =>
        Assert.Equal(done, Staffing.Share(work, people, required));

    [Fact]
    public void What_people_earned_together_is_divided_without_a_rest()
    {
        const EmployeeWorkType Waste = EmployeeWorkType.Waste;
        // Ten among three is 3 each, and the rest of 1 goes to number 0 as an entry of its own;
        // the 4 is split the same way into 1 each and 1 over. Below, 2 can't give each of three
        // people one, so number 0 gets everything in a single entry.
        Assert.Equal([new(0, Waste, 3, 1), new(1, Waste, 3, 1), new(2, Waste, 3, 1), new(0, Waste, 1, 1)], Staffing.Divide(Waste, 3, 10, 4));
        Assert.Equal([new(0, Waste, 10, 2)], Staffing.Divide(Waste, 3, 10, 2));
    }
}
