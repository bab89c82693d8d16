using Marvet.Core.Extensions;
using Marvet.Data;
using Marvet.Extensions;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class ExtensionsTests
{
    [Fact]
    public void Texts_and_bytes_turn_into_each_other_code_unit_by_code_unit()
    {
        const string text = "Zoo é \ud83e\udd8a \ud83e";
        Assert.Equal([0x41, 0, 0xE9, 0], "Aé".GetBytes());
        Assert.Equal(text, text.GetBytes().GetString());
        Assert.NotEqual(text.GetBytes(), text.Mask());
        Assert.Equal(text, text.Mask().Mask());
        Assert.Throws<ArgumentException>(() => new byte[3].GetString());
    }

    [Fact]
    public void Timestamps_count_whole_seconds_of_the_clock_reading()
    {
        var halfMinute = new DateTime(1970, 1, 1, 0, 0, 30, 900, DateTimeKind.Utc);
        Assert.Equal(30ul, ((UnixTimestamp)halfMinute).Value);
        Assert.Equal<UnixTimestamp>(halfMinute, DateTime.SpecifyKind(halfMinute, DateTimeKind.Local));
        Assert.Equal(new DateTime(1970, 1, 1), (DateTime)new UnixTimestamp(0ul));
        Assert.True((UnixTimestamp)new DateTime(1969, 12, 31) > 1_000_000_000L);

        var now = DateTimeOffset.FromUnixTimeSeconds(1_700_000_000);
        Assert.Equal(now, (DateTimeOffset)(UnixTimestamp)now);
        Assert.Equal(1, new UnixTimestamp(5ul).CompareTo(null));
        Assert.Equal("1700000000", new UnixTimestamp(1_700_000_000L).ToString());
    }
}
