/*
 * Checks the set of cells: the order it keeps, its geometry, how it is cut into rectangles and its
 * two binary forms. Shapes are written as text such as "0,0 1,0", which Of turns into a set in
 * that order. AssertCells compares the order too, while AssertSame sorts first, as a stored form
 * need only bring back the same cells. Bytes and Numbers write the two forms; Read and ReadNumbers
 * read them into a new set and demand that it got something.
 */
using Halvorn.Core.Cells;

namespace Halvorn.Tests.Core.Cells;

public sealed class CellSetTests
{
    [Fact]
    public void Cells_come_in_the_order_in_which_they_were_added()
    {
        // A rectangle is filled column by column: y runs first, then x.
        var set = new CellSet(2, 3, 2, 2);
        AssertCells("2,3 2,4 3,3 3,4", set);
        Assert.True(set.Bounds.Equals(new Rectangle2D(2, 3, 2, 2)));
        AssertCells("2,3 2,4 3,3 3,4 1,1", Merged(set, Of("1,1")));
    }

    [Fact]
    public void A_cell_that_leaves_gives_its_place_to_the_next()
    {
        var set = Of("1,1 5,5 9,9");
        // This frees the second place, which 6,6 takes. As no other is free, 7,7 goes to the end.
        set.Remove(At(5, 5));
        set.Add(At(6, 6));
        set.Add(At(7, 7));
        AssertCells("1,1 6,6 9,9 7,7", set);
    }

    [Fact]
    public void An_emptied_set_starts_its_order_afresh()
    {
        var set = Of("1,1 2,2 3,3");
        // With the last cell the freed places must be forgotten as well, or the new cells could
        // come in another order than they were added.
        set.Remove(Of("1,1 2,2 3,3"));
        set.Add(Of("4,4 5,5 6,6"));
        AssertCells("4,4 5,5 6,6", set);
    }

    [Fact]
    public void A_copy_starts_its_own_order()
    {
        var set = Of("1,1 2,2 3,3");
        // The gap at the front stays with the original: in the copy 4,4 goes to the end, not to
        // the place of 1,1.
        set.Remove(At(1, 1));
        var copy = set.Clone();
        copy.Add(At(4, 4));
        AssertCells("2,2 3,3 4,4", copy);
        AssertCells("2,2 3,3", set);
    }

    [Fact]
    public void An_empty_set_has_bounds_and_a_corner()
    {
        var set = new CellSet(0, 0, 0, 0);
        Assert.True(set.Bounds.Equals(new Rectangle2D(0, 0, 0, 0)));
        // Cell.Empty is the very cell 0,0, so the corner alone does not tell an empty set from one
        // that has a cell there. GetClosest does, by giving null.
        Assert.Same(Cell.Empty, set.GetTopLeftCell());
        Assert.Null(set.GetClosest(At(0, 0)));
    }

    [Fact]
    public void Moving_and_turning_keep_the_order_and_renew_the_bounds()
    {
        var set = Of("0,0 1,0 0,1");
        // Asking for the bounds before the move makes a value that was kept and not renewed show
        // up in the check below.
        Assert.Equal(2, set.Bounds.Width);
        set.Translate(10, 20);
        AssertCells("10,20 11,20 10,21", set);
        Assert.True(set.Bounds.Equals(new Rectangle2D(10, 20, 2, 2)));

        // A quarter turn takes 1,0 to 0,-1 and 0,1 to 1,0. RotatedAround gives a new set,
        // RotateAround turns the set itself.
        AssertCells("0,0 0,-1 1,0", Of("0,0 1,0 0,1").RotatedAround(0, 0, Math.PI / 2));
        set.RotateAround(10, 20, Math.PI / 2);
        AssertCells("10,20 10,19 11,20", set);
        Assert.Equal(19, set.Bounds.Y);
    }

    [Fact]
    public void Cells_around_a_shape()
    {
        var single = Of("0,0");
        AssertCells("-1,0 1,0 0,1 0,-1", single.GetBorderingCells());
        // With a distance of 2 only the cells two steps away are given, not those between.
        AssertCells("2,0 -2,0 0,2 0,-2", single.GetBorderingCells(2));
        AssertCells("0,0 0,1 0,2 1,0 1,2 2,0 2,1 2,2", new CellSet(0, 0, 3, 3).GetInnerRimCells());
        // The answer is a step, not a place, and leads away from the neighbour: 4,5 lies to the
        // left of 5,5, so the step is 1,0. A cell that touches only at the corner gives null.
        Assert.Same(At(1, 0), Of("4,5").GetNextCellInBorderDirection(At(5, 5)));
        Assert.Same(At(0, -1), Of("5,6").GetNextCellInBorderDirection(At(5, 5)));
        Assert.Null(Of("4,4").GetNextCellInBorderDirection(At(5, 5)));
    }

    [Fact]
    public void The_nearest_cell_is_the_first_of_equals()
    {
        var set = Of("3,0 0,3");
        // Both cells are 3 away, so the one added first wins. From 0.4,0.6 the other is nearer.
        Assert.Same(At(3, 0), set.GetClosest(At(0, 0)));
        Assert.Same(At(0, 3), set.GetClosest(0.4f, 0.6f));
        Of("0,0 1,0").CalcBarycenter(out var x, out var y);
        // Cells count with their middles: 0.5 and 1.5 make 1, and y is 0.5 for both.
        Assert.Equal((1f, 0.5f), (x, y));
    }

    /// <summary>
    /// In the first case 1,1 lies within the bounds of the other shape but not on its cells, so the
    /// bounds alone must not decide. Cells that touch only at a corner have no contact here, unlike
    /// rectangles in Rectangle2D.
    /// </summary>
    [Theory]
    [InlineData("0,0 1,0 2,0 0,1 0,2", "1,1", false, true)]
    [InlineData("0,0", "1,1", false, false)]
    [InlineData("0,0", "1,0", false, true)]
    [InlineData("0,0 1,0", "1,0 2,0", true, true)]
    [InlineData("0,0", "5,5", false, false)]
    public void Shapes_meet(string one, string other, bool intersects, bool contact)
    {
        Assert.Equal((intersects, contact), (Of(one).Intersects(Of(other)), Of(one).HasContactOrIntersects(Of(other))));
        // The answer must not depend on which of the two is asked.
        Assert.Equal((intersects, contact), (Of(other).Intersects(Of(one)), Of(other).HasContactOrIntersects(Of(one))));
    }

    [Fact]
    public void The_same_shape_may_stand_elsewhere()
    {
        // The second shape is the first moved by 5,7, with its cells in another order, which must
        // not matter.
        Assert.True(Of("0,0 1,0").HasSameShape(Of("6,7 5,7"), ignoreTranslation: true));
        Assert.False(Of("0,0 1,0").HasSameShape(Of("6,7 5,7"), ignoreTranslation: false));
        Assert.False(Of("0,0 1,0").HasSameShape(Of("0,0 0,1"), ignoreTranslation: true));
    }

    /// <summary>
    /// The first two cases hold the same three cells. Beginning with 0,0 1,0 gives a row of two and
    /// a rest, beginning with 0,1 0,0 a column of two and a rest. Whoever changes the order of a
    /// set therefore also changes its stored bytes.
    /// </summary>
    [Theory]
    [InlineData("0,0 1,0 0,1", "0 0 2 1, 0 1 1 1")]
    [InlineData("0,1 0,0 1,0", "0 0 1 2, 1 0 1 1")]
    [InlineData("0,0 2,0 1,0", "0 0 3 1")]
    public void The_order_of_the_cells_decides_how_a_shape_is_cut(string cells, string rectangles)
    {
        var set = Of(cells);
        var cut = set.GetLargestRectangles(255).Select(rectangle => $"{rectangle.X} {rectangle.Y} {rectangle.Width} {rectangle.Height}");
        Assert.Equal(rectangles, string.Join(", ", cut));
        AssertSame(set, Read(Bytes(set)));
    }

    [Fact]
    public void No_side_gets_longer_than_the_limit()
    {
        var row = new CellSet(0, 0, 300, 1);
        // 300 is cut into 255 and 45; a limit of 0 means none.
        Assert.Equal([255, 45], row.GetLargestRectangles(255).Select(rectangle => rectangle.Width));
        Assert.Equal([300], row.GetLargestRectangles(0).Select(rectangle => rectangle.Width));
    }

    [Fact]
    public void Cutting_goes_on_with_what_there_was_at_its_start()
    {
        var set = Of("0,0 5,5");
        var cut = set.GetLargestRectangles(255).GetEnumerator();
        Assert.True(cut.MoveNext());
        // The second rectangle still comes although the set is now empty: the cutting works on
        // what it took at the first MoveNext.
        set.Clear();
        Assert.True(cut.MoveNext());
        Assert.Equal(5, cut.Current.X);
        Assert.False(cut.MoveNext());
    }

    [Fact]
    public void The_stored_forms()
    {
        var set = new CellSet(0, 0, 3, 2);
        // One byte counts the rectangles, then each has six numbers. Here they take a byte each, 7
        // in all; in the other form four bytes each, lowest first, 25 in all.
        Assert.Equal("01000000030201", Convert.ToHexString(Bytes(set)));
        Assert.Equal("01" + "000000000000000000000000" + "030000000200000001000000", Convert.ToHexString(Numbers(set)));
        AssertSame(set, Read(Bytes(set)));
        AssertSame(set, ReadNumbers(Numbers(set)));
        // The reader of the larger form also takes the small one.
        AssertSame(set, ReadNumbers(Bytes(set)));

        // -128 and 127 are the outermost values of a signed byte.
        var negative = Of("-128,-1 -127,-1 7,127");
        AssertSame(negative, Read(Bytes(negative)));
        AssertSame(negative, ReadNumbers(Numbers(negative)));
    }

    /// <summary>
    /// Either there are no rectangles, or one whose last number is 0. Both give false, and the set
    /// loses the cell it had.
    /// </summary>
    [Theory]
    [InlineData("00")]
    [InlineData("01000000030200")]
    public void A_form_may_hold_nothing(string form)
    {
        var set = Of("1,1");
        Assert.False(set.DeserializeCompact(Reader(Convert.FromHexString(form)), 0));
        Assert.Equal(0, set.Count);
        Assert.False(Of("1,1").DeserializeCompactInt(Reader(Convert.FromHexString(form))));
    }

    [Fact]
    public void What_a_form_cannot_hold_is_refused_before_the_first_byte()
    {
        // 256 cells on every second place, none touching another: i = 17 gives 2,2. Each needs its
        // own rectangle, one more than a byte can count.
        var scattered = CellSet.FromCells(Enumerable.Range(0, 256).Select(i => At(i % 16 * 2, i / 16 * 2)));
        AssertRefused(scattered.SerializeCompact);
        AssertRefused(scattered.SerializeCompactInt);
        AssertRefused(Of("0,0 128,5").SerializeCompact);
        AssertRefused(Of("0,0 5,-129").SerializeCompact);

        // 255 rectangles just fit.
        scattered.Remove(At(0, 0));
        AssertSame(scattered, Read(Bytes(scattered)));

        static void AssertRefused(Action<BinaryWriter> write)
        {
            var stream = new MemoryStream();
            Assert.Throws<InvalidOperationException>(() => write(new BinaryWriter(stream)));
            // A refusal halfway through would leave a broken piece in the stream.
            Assert.Equal(0, stream.Length);
        }
    }

    /// <summary>
    /// The count is at place 0, so the numbers begin at 1, 5, 9 and 13. Places 4, 8 and 16 are the
    /// highest bytes of the first, second and fourth, which makes these huge or, with 0x80, far
    /// below zero.
    /// </summary>
    [Theory]
    [InlineData(4, 0x7F)]
    [InlineData(8, 0x80)]
    [InlineData(16, 0x7F)]
    public void Spoiled_forms_are_refused(int place, byte spoiled)
    {
        var form = Numbers(new CellSet(0, 0, 3, 2));
        form[place] = spoiled;
        Assert.Throws<InvalidDataException>(() => ReadNumbers(form));
    }

    /// <summary>
    /// Places 1 and 5 are where x and y of the first rectangle begin.
    /// </summary>
    [Theory]
    [InlineData(1, 600), InlineData(5, 600), InlineData(1, -600)]
    public void A_shape_farther_away_than_a_park_reaches_is_refused(int place, int far)
    {
        var form = Numbers(new CellSet(0, 0, 3, 2));
        BitConverter.TryWriteBytes(form.AsSpan(place), far);
        Assert.Throws<InvalidDataException>(() => ReadNumbers(form));
    }

    [Fact]
    public void A_shape_larger_than_a_park_is_refused_before_its_first_cell()
    {
        var stream = new MemoryStream();
        var form = new BinaryWriter(stream);
        form.Write((byte)32);
        // 32 squares of 255 by 255 side by side are over two million cells. The set must end up
        // empty: neither the first squares nor the old cell 1,1 may remain.
        for (var i = 0; i < 32; i++)
            foreach (var number in (int[])[i * 255, 0, 0, 255, 255, 1]) form.Write(number);
        var set = Of("1,1");

        Assert.Throws<InvalidDataException>(() => set.DeserializeCompactInt(Reader(stream.ToArray())));
        Assert.Empty(set);
        // The counterpart: 511,511 is still accepted.
        AssertSame(Of("0,0 511,511"), ReadNumbers(Numbers(Of("0,0 511,511"))));
    }

    /// <summary>
    /// Two rectangles are announced, but the data ends after the first number of the second.
    /// </summary>
    [Fact]
    public void Forms_that_break_off_are_refused() => Assert.Throws<EndOfStreamException>(() => Read([2, 0, 0, 0, 1, 1, 1, 0]));

    private static Cell At(int x, int y) => Cell.GetCell(x, y);

    private static CellSet Of(string cells) => CellSet.FromCells(cells.Split(' ').Select(cell =>
        At(int.Parse(cell.Split(',')[0]), int.Parse(cell.Split(',')[1]))));

    private static CellSet Merged(CellSet one, CellSet other)
    {
        // Merge changes the set it is called on, so the clone keeps the caller's set as it was.
        var merged = one.Clone();
        merged.Merge(other);
        return merged;
    }

    private static void AssertCells(string expected, IEnumerable<Cell> cells) =>
        Assert.Equal(expected, string.Join(' ', cells.Select(cell => $"{cell.X},{cell.Y}")));

    private static void AssertSame(CellSet expected, CellSet actual) =>
        Assert.Equal(expected.OrderBy(cell => (cell.X, cell.Y)), actual.OrderBy(cell => (cell.X, cell.Y)));

    private static byte[] Bytes(CellSet set) => Written(set.SerializeCompact);
    private static byte[] Numbers(CellSet set) => Written(set.SerializeCompactInt);

    private static byte[] Written(Action<BinaryWriter> write)
    {
        var stream = new MemoryStream();
        write(new BinaryWriter(stream));
        return stream.ToArray();
    }

    private static BinaryReader Reader(byte[] form) => new(new MemoryStream(form));

    private static CellSet Read(byte[] form)
    {
        var set = new CellSet(0, 0, 0, 0);
        Assert.True(set.DeserializeCompact(Reader(form), 0));
        return set;
    }

    private static CellSet ReadNumbers(byte[] form)
    {
        var set = new CellSet(0, 0, 0, 0);
        Assert.True(set.DeserializeCompactInt(Reader(form)));
        return set;
    }
}
