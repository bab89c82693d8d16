/*
 * Checks the moments that timers are measured by: how they follow the clock, when they count as
 * past and how they are read from JSON. EpochTime is static, and the clock reaches it through the
 * world made in the constructor.
 */
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Tests.Game.Timing;

public sealed class ServerClockTests
{
    /// <summary>
    /// Starts away from zero, so that a moment a little in the past is still after the epoch.
    /// </summary>
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch.AddSeconds(1000));

    public ServerClockTests() => _ = new World(new Clock(time));

    [Fact]
    public void All_timers_go_by_one_reading_of_the_clock()
    {
        // The time moves by 61 seconds, but the timer shows 60 until UpdateNow takes a new
        // reading. After that the rest is 0 and not -1.
        var end = EpochTime.FromDelta(60);
        Assert.Equal((60L, false), (end.GetRemainingSeconds(), end.isPast()));
        time.Advance(61);
        Assert.Equal((60L, false), (end.GetRemainingSeconds(), end.isPast()));
        EpochTime.UpdateNow();
        Assert.Equal((0L, true), (end.GetRemainingSeconds(), end.isPast()));
    }

    [Fact]
    public void What_is_past_stays_so_until_it_is_put_off()
    {
        var end = EpochTime.FromDelta(-1);
        Assert.True(end.isPast());
        // Taking away minus one hour moves the end into the future, yet it still counts as past;
        // Add is what lifts that.
        end.Subtract(TimeSpan.FromHours(-1));
        Assert.True(end.isPast());
        end.Add(1.0);
        Assert.False(end.isPast());
    }

    /// <summary>
    /// Plain numbers and quoted ones are seconds, but $numberLong holds milliseconds, so 90000 is
    /// 90. Words and fractions give null instead of an exception. Writing uses the plain number,
    /// whichever form was read.
    /// </summary>
    [Theory]
    [InlineData("90", 90L)]
    [InlineData("\"90\"", 90L)]
    [InlineData("""{"$numberLong": "90000"}""", 90L)]
    [InlineData("\"soon\"", null)]
    [InlineData("1.5", null)]
    public void Moments_are_read_in_each_form(string text, long? seconds)
    {
        var converter = new ClientJsonConverter();
        var moment = converter.DeserializeObject<EpochTime>(text);
        Assert.Equal(seconds, moment?.ToLong());
        if (moment is not null) Assert.Equal("90", converter.SerializeObject(moment));
    }
}
