/*
 * Tests extension methods for texts, sequences, lists and timestamps. Each test stands alone and
 * looks mainly at the borders: missing separators, empty lists, duplicate keys and times before
 * 1970. Where a class of the platform has a method of the same name, the call is written so that
 * it reaches the extension.
 */
using Marvet.Core.Extensions;
using Marvet.Data;
using Marvet.Extensions;
using ListExtensions = Marvet.Extensions.ListExtensions;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class ExtensionsTests
{
    [Fact]
    public void Texts_and_bytes_turn_into_each_other_code_unit_by_code_unit()
    {
        // The text ends in half a surrogate pair. An ordinary encoder would replace it, but
        // copying two bytes per code unit, low byte first, brings it back; three bytes make no
        // whole unit and throw.
        const string text = "Zoo é \ud83e\udd8a \ud83e";
        Assert.Equal([0x41, 0, 0xE9, 0], "Aé".GetBytes());
        Assert.Equal(text, text.GetBytes().GetString());
        Assert.NotEqual(text.GetBytes(), text.Mask());
        Assert.Equal(text, text.Mask().Mask());
        Assert.Throws<ArgumentException>(() => new byte[3].GetString());
    }

    /// <summary>
    /// A missing key gives the complement of the place where it would go: 4 belongs at index 2, and
    /// ~2 is -3. A key that is there gives its index.
    /// </summary>
    [Theory]
    [InlineData(4, -3)]
    [InlineData(0, -1)]
    [InlineData(6, -4)]
    [InlineData(5, 2)]
    public void A_sorted_list_tells_where_a_key_stands_or_would_stand(int key, int place) =>
        Assert.Equal(place, ((string[])["1", "3", "5"]).BinarySearchBy(key, int.Parse));

    [Fact]
    public void The_first_of_a_key_wins_and_neighbours_come_in_pairs()
    {
        (int Key, string Value)[] pairs = [(1, "a"), (2, "b"), (1, "c")];
        var read = 0;
        foreach (var source in (IEnumerable<(int Key, string Value)>[])[pairs, pairs.Select(pair => pair)])
            Assert.Equal(["a", "b"], source.ToDictionaryIgnoreDuplicate(pair => pair.Key, pair => { read++; return pair.Value; }).Values);
        // Two values are read from each of the two sources; the value selector is not run for a
        // key that is already taken.
        Assert.Equal(4, read);
        Assert.False(EnumerableExtensions.TryGetNonEnumeratedCount(pairs.Select(pair => pair), out var count));
        // An unknown count comes out as -1, which can't be mistaken for an empty sequence.
        Assert.Equal(-1, count);

        Assert.Equal([(1, 2), (2, 3)], ((int[])[1, 2, 3]).Pairwise());
        Assert.Empty(((int[])[1]).Pairwise());
    }

    [Fact]
    public void Texts_are_cut_at_the_first_or_the_last_place()
    {
        Assert.Equal(("a", "b=c"), "a=b=c".SplitOnceAt("="));
        Assert.Equal(("a=b", "c"), "a=b=c".SplitOnceAtLast("="));
        Assert.False("abc".TrySplitOnceAt("=", out var parts));
        Assert.Equal((null, null), parts);
        Assert.Throws<ArgumentException>(() => "abc".SplitOnceAt("="));
    }

    [Fact]
    public void Shuffling_keeps_every_element_and_reaches_every_order()
    {
        var orders = new HashSet<string>();
        // Three elements have six orders. If they are equally likely, 300 tries practically can't
        // miss one, so a failure here points to a skewed shuffle, not to bad luck.
        for (var i = 0; i < 300; i++)
        {
            List<int> list = [1, 2, 3];
            list.Shuffle();
            orders.Add(string.Concat(list));
            Assert.Equal([1, 2, 3], list.ShuffledGlobal().Order());
        }
        Assert.Equal(6, orders.Count);
        Assert.Null(new List<string>().GetRandomOrNull());
        Assert.Equal(0, new List<int>().GetRandomOrDefault());
        Assert.Throws<ArgumentOutOfRangeException>(() => new List<int>().GetRandom());
    }

    [Fact]
    public void A_run_of_a_list_is_turned_round()
    {
        // The variable is an IList because List has its own Reverse(int, int), which would win
        // over the extension. The arguments are start and count, so 2 and 4 reach past the five
        // elements.
        IList<int> list = new List<int> { 0, 1, 2, 3, 4 };
        list.Reverse(1, 3);
        Assert.Equal([0, 3, 2, 1, 4], list);
        Assert.Throws<ArgumentOutOfRangeException>(() => list.Reverse(2, 4));
        Assert.Throws<ArgumentOutOfRangeException>(() => ListExtensions.Reverse(new List<int>()));
    }

    [Fact]
    public void Timestamps_count_whole_seconds_of_the_clock_reading()
    {
        var halfMinute = new DateTime(1970, 1, 1, 0, 0, 30, 900, DateTimeKind.Utc);
        Assert.Equal(30ul, ((UnixTimestamp)halfMinute).Value);
        // The Kind is ignored: the same clock reading marked as local gives the same timestamp,
        // and the 900 milliseconds are cut off, not rounded.
        Assert.Equal<UnixTimestamp>(halfMinute, DateTime.SpecifyKind(halfMinute, DateTimeKind.Local));
        Assert.Equal(new DateTime(1970, 1, 1), (DateTime)new UnixTimestamp(0ul));
        // The value is unsigned, so a time before 1970 turns into a huge number instead of a
        // negative one.
        Assert.True((UnixTimestamp)new DateTime(1969, 12, 31) > 1_000_000_000L);

        // Local time may have changed its distance to others since.
        var then = DateTimeOffset.FromUnixTimeSeconds(1_000_000);
        Assert.Equal(then, (DateTimeOffset)(UnixTimestamp)then);
        Assert.Equal(1, new UnixTimestamp(5ul).CompareTo(null));
        Assert.Equal("1700000000", new UnixTimestamp(1_700_000_000L).ToString());
    }
}
