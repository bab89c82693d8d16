/*
 * Pins down how five collection helpers behave at their edges: a range of numbers, a lazily made
 * value, a window onto a list, a drain that removes while it yields, and a map that hands out its
 * own keys. The tests share no state and build their input themselves. Several run one body over
 * different list classes, so a shortcut taken for one class must give the same answers as the
 * general path.
 */
using System.Collections.ObjectModel;
using Marvet.Collections;
using Marvet.Core.Extensions;
using Marvet.Files.Physical;
using Range = Marvet.Collections.Range;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class CollectionsTests
{
    [Fact]
    public void A_range_is_a_list_of_its_numbers()
    {
        var range = new Range(-2, 1);
        Assert.Equal([-2, -1, 0], range);
        // The end is exclusive: -2 to 1 holds three numbers, so 1 is neither found nor contained,
        // and 0 stands at index 2.
        Assert.Equal((3, -2, 2, -1, false), (range.Count, range[0], range.IndexOf(0), range.IndexOf(1), range.Contains(1)));
        Assert.Equal("Range(2..5)", new Range(2, 5).ToString());
        Assert.Equal(new Range(2, 5), new Range(2, 5));
        Assert.Empty(new Range(3, 3));
        Assert.StartsWith("Index exceeded Count", Assert.Throws<ArgumentOutOfRangeException>(() => range[3]).Message);
        Assert.Throws<ArgumentException>(() => new Range(5, 2));
        Assert.Throws<NotSupportedException>(() => ((IList<int>)range).Add(1));

        // An enumerator stands before the first number until MoveNext is called, so reading
        // Current here must throw.
        using var numbers = range.GetEnumerator();
        Assert.Throws<InvalidOperationException>(() => numbers.Current);
    }

    [Fact]
    public void A_lazy_value_runs_its_factory_once_also_when_that_fails()
    {
        var runs = 0;
        var lazy = ValueLazy<int>.FromFactory(() => ++runs);
        Assert.False(lazy.IsValueCreated);
        Assert.Equal((1, 1), (lazy.Value, lazy.Value));

        // The failure is kept like a value: two reads give the same inner exception while runs
        // goes from 1 to 2, not 3.
        var failure = new Exception("on purpose");
        var failing = ValueLazy<int>.FromFactory(() => { runs++; throw failure; });
        for (var i = 0; i < 2; i++) Assert.Same(failure, Assert.Throws<Exception>(() => failing.Value).InnerException);
        Assert.Equal(2, runs);

        ValueLazy<int> circular = default;
        Assert.Throws<InvalidOperationException>(() => circular.Value);
        // The lambda captures the variable, not its old value, so the factory asks for the very
        // value it is making. That must end in an exception instead of endless recursion.
        circular = ValueLazy<int>.FromFactory(() => circular.Value);
        Assert.IsType<InvalidOperationException>(Assert.Throws<Exception>(() => circular.Value).InnerException);
    }

    [Fact]
    public void A_segment_shows_a_part_of_any_list()
    {
        int[] array = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
        foreach (IList<int> list in (IList<int>[])[array, array.ToList(), new Collection<int>(array)])
        {
            var segment = list.GetSegment(2, 3);
            Assert.Equal([2, 3, 4], segment);
            Assert.Equal([2, 3, 4], segment.ToArray());
            Assert.Equal([2, 3, 4], segment.ToList());
            // Indexes count from the segment's start, so 3 is at 1. The list does hold a 5, but
            // just behind the segment, hence -1.
            Assert.Equal((1, -1, true), (segment.IndexOf(3), segment.IndexOf(5), segment.Contains(4)));
            Assert.Equal(segment, list.GetSegment(new Range(2, 5)));
            Assert.Throws<ArgumentOutOfRangeException>(() => segment[3]);
            // The reported value is the end that was asked for, 8 + 3 = 11, which lies beyond the
            // ten elements.
            Assert.Equal(11, Assert.Throws<ArgumentOutOfRangeException>(() => list.GetSegment(8, 3)).ActualValue);
        }
        ListSegment<int> converted = new ArraySegment<int>(array, 2, 3);
        Assert.Equal(new ArraySegment<int>(array, 2, 3), (ArraySegment<int>)converted);
        Assert.Equal(default, new ListSegment<int>());
        Assert.Throws<InvalidOperationException>(() => default(ListSegment<int>).Count);
    }

    /// <summary>
    /// Removal goes in step with the reading. With most = 1, Take stops after the 2, so the 4 stays
    /// although it matches; with 0 the drain isn't read and the list keeps its six numbers.
    /// </summary>
    [Theory]
    [InlineData(9, new[] { 2, 4, 6 }, new[] { 1, 3, 5 })]
    [InlineData(1, new[] { 2 }, new[] { 1, 3, 4, 5, 6 })]
    [InlineData(0, new int[0], new[] { 1, 2, 3, 4, 5, 6 })]
    public void A_drain_takes_out_what_it_yielded(int most, int[] drained, int[] left)
    {
        foreach (IList<int> list in (IList<int>[])[[1, 2, 3, 4, 5, 6], new Collection<int> { 1, 2, 3, 4, 5, 6 }])
        {
            Assert.Equal(drained, list.Drain(number => number % 2 == 0).Take(most).ToList());
            Assert.Equal(left, list);
        }
        var pairs = Enumerable.Range(1, 6).ToDictionary(number => number);
        Assert.Equal(drained, pairs.Drain(pair => pair.Key % 2 == 0).Take(most).Select(pair => pair.Value).ToList());
        Assert.Equal(left, pairs.Keys);
    }

    [Fact]
    public void A_failing_filter_loses_nothing()
    {
        List<int> list = [1, 2, 3, 4, 5, 6];
        Assert.Throws<Exception>(() =>
        {
            // 2 and 4 are gone by the time the filter throws at 5. The 5 itself and the unread 6
            // must still be there, with no gap or double left by the interrupted removal.
            foreach (var _ in list.Drain(number => number == 5 ? throw new Exception("on purpose") : number % 2 == 0)) { }
        });
        Assert.Equal([1, 3, 5, 6], list);

        var drain = list.Drain(_ => true);
        // A drain can be enumerated once; even an enumerator that was disposed unread uses it up.
        drain.GetEnumerator().Dispose();
        Assert.Throws<InvalidOperationException>(() => drain.GetEnumerator());
    }

    [Fact]
    public void A_slot_map_forgets_a_key_with_its_value()
    {
        var map = new SlotMap<string>(2);
        var (a, b, c) = (map.Insert("a"), map.Insert("b"), map.Insert("c"));
        Assert.False(map.ContainsKey(default));
        Assert.True(map.Remove(b));
        Assert.False(map.Remove(b));

        // The new entry takes the slot b left, index 1, under another generation. That is why the
        // old key b finds nothing although its slot is filled again.
        var d = map.InsertWithKey(key => $"{key}");
        Assert.Equal("SlotMapKey: { Index: 1, Generation: 1, IsValid: True }", map[d]);
        Assert.True(SlotMapKey.SameSlot(b, d));
        Assert.Throws<KeyNotFoundException>(() => map[b]);
        Assert.Equal([a, d, c], map.Keys);
        Assert.Equal(["a", map[d], "c"], map.Select(pair => pair.Value));

        // Freed slots are reused last in, first out: c was removed last, so "e" gets its slot and
        // "f" gets that of a. Enumeration follows the slots, not the order of insertion.
        map.Remove(a);
        map.Remove(c);
        Assert.True(SlotMapKey.SameSlot(c, map.Insert("e")));
        Assert.True(SlotMapKey.SameSlot(a, map.Insert("f")));
        Assert.Equal(["f", map[d], "e"], map.Values);
    }

    [Fact]
    public void A_slot_map_notices_changes_while_it_is_enumerated()
    {
        var map = new SlotMap<int>();
        map.Insert(1);
        // Remove counts as a change even if it finds no such key, whereas clearing the map while
        // walking its Values is tolerated.
        Assert.Throws<InvalidOperationException>(() => { foreach (var _ in map) map.Remove(default); });
        foreach (var _ in map.Values) map.Clear();
        Assert.Empty(map);
        // One value needs one place, but copying from index 1 leaves none in an array of length 1.
        Assert.Throws<ArgumentException>(() => { map.Insert(1); map.Values.CopyTo(new int[1], 1); });
        Assert.Throws<NotSupportedException>(() => ((IDictionary<SlotMapKey, int>)map).Add(default, 1));
    }
}
