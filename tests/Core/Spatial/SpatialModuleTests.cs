/*
 * Checks how a spatial module keeps position, anchor cell, rotation and covered cells in step, and
 * which notifications each change raises. xUnit builds a new instance for each test, so each
 * starts from an entity at 10.5, 20.25 whose shape of two cells lies on the anchor 10,20. The
 * listener writes what it hears into the shared list as text; tests that care only about later
 * changes clear that list first. Covered cells are compared without regard to order, notifications
 * as one exact sequence.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;

namespace Halvorn.Tests.Core.Spatial;

public sealed class SpatialModuleTests
{
    private readonly GameEntity entity = new();
    private readonly List<string> heard = [];
    private readonly SpatialModule spatial;

    public SpatialModuleTests()
    {
        // Goes in before Init, because the notifications of Init itself are expected in the list.
        // The set given to Init is local: 0,0 and 1,0 on the anchor 10,20 become 10,20 and 11,20.
        entity.AddModule(new Listener(heard));
        entity.Spatial = spatial = new(entity);
        spatial.Init(10.5f, 20.25f, new CellSet(0, 0, 2, 1));
    }

    [Fact]
    public void Its_first_place()
    {
        Assert.Equal((10.5f, 20.25f, Cell.GetCell(10, 20)), (spatial.X, spatial.Y, spatial.Cell));
        AssertCovers("10,20 11,20");
        AssertHeard("moved [0:0] [10:20] from nothing", "deformed from nothing");
        Assert.Equal(1, spatial.StateRevision);
    }

    [Fact]
    public void Steps_within_a_cell_are_silent()
    {
        heard.Clear();
        // 10.5 + 0.25 = 10.75 is still in cell 10, so the revision stays 1. Another 0.5 gives
        // 11.25, a new anchor and revision 2. These fractions are exact in binary, so plain
        // equality holds.
        spatial.Move(0.25f, 0);
        Assert.Equal((10.75f, 1), (spatial.X, spatial.StateRevision));
        spatial.Move(0.5f, 0);
        Assert.Equal((11.25f, 2), (spatial.X, spatial.StateRevision));
        AssertCovers("11,20 12,20");
        AssertHeard("moved [10:20] [11:20] from 10,20 11,20");
        // Only the coordinates change here, although 3,3 is in another cell: covered cells and
        // revision stay as they were.
        spatial.SilentMoveTo(3, 3);
        AssertCovers("11,20 12,20");
        Assert.Equal((3, 2), (spatial.X, spatial.StateRevision));
    }

    [Fact]
    public void It_arrives_at_the_very_cell_from_anywhere()
    {
        for (var i = 0; i < 1000; i++)
        {
            // Leaves a different fraction behind in each round. Were the next move to add a
            // rounded difference, X could end just below i, which lies in the cell before.
            spatial.MoveTo(i / 7f, i / 3f);
            spatial.MoveTo(Cell.GetCell(i, 200));
            Assert.Equal((i, 200, Cell.GetCell(i, 200)), (spatial.X, spatial.Y, spatial.Cell));
        }
    }

    [Fact]
    public void Its_middle_is_that_of_all_it_covers_also_where_it_has_grown_beyond_its_anchor()
    {
        // Adds columns 4 to 9 and rows 14 to 20, so that the whole spans 4 to 11 and 14 to 20. Its
        // middle is 8, 17.5 and thus in cell 8,17, while the anchor stays at 10,20.
        spatial.AddGlobalOccupiedCells(new CellSet(4, 14, 6, 7));
        Assert.Equal((Cell.GetCell(10, 20), Cell.GetCell(8, 17)), (spatial.Cell, spatial.CenterCell));
    }

    [Fact]
    public void Turning_keeps_the_top_left_cell_on_the_anchor()
    {
        heard.Clear();
        // 450 is brought down to 90, but -90 below is kept and not turned into 270. Setting 90
        // again adds no entry, and going from 90 to -90 is told as the difference, -180.
        spatial.Rotation = 450;
        Assert.Equal(90, spatial.Rotation);
        AssertCovers("10,20 10,21");
        spatial.Rotation = 90;
        AssertHeard("turned by 90 from 10,20 11,20");
        spatial.Rotation = -90;
        Assert.Equal(-90, spatial.Rotation);
        AssertHeard("turned by 90 from 10,20 11,20", "turned by -180 from 10,20 10,21");
        spatial.Move(1, 0);
        AssertCovers("11,20 11,21");
    }

    [Fact]
    public void Turning_about_a_point_takes_the_anchor_along()
    {
        heard.Clear();
        // The second cell goes from one right of the pivot to 10,19. That is now the top left
        // cell, so the anchor follows it, and yet only the turn is told, not a move.
        spatial.RotateAround(10, 20, 90);
        AssertCovers("10,19 10,20");
        Assert.Equal((90, Cell.GetCell(10, 19)), (spatial.Rotation, spatial.Cell));
        AssertHeard("turned by 90 from 10,20 11,20");
    }

    [Fact]
    public void A_reset_tells_only_of_what_differs()
    {
        heard.Clear();
        // X goes from 10.5 to 10, but cell and shape stay the same, so nothing is told.
        spatial.Reset(10, 20, new CellSet(0, 0, 2, 1));
        AssertHeard();
        spatial.Reset(10, 20, new CellSet(0, 0, 1, 1));
        AssertHeard("deformed from 10,20 11,20");
        // Shape and anchor both differ: the deformation comes first, and both entries name the
        // same old cells. The revision rises from 1 to 4, by as many as there are entries.
        spatial.Reset(5, 5, new CellSet(0, 0, 1, 2));
        AssertHeard("deformed from 10,20 11,20", "deformed from 10,20", "moved [10:20] [5:5] from 10,20");
        AssertCovers("5,5 5,6");
        Assert.Equal(4, spatial.StateRevision);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(-90)]
    [InlineData(180)]
    public void Growing_and_shrinking_keep_both_shapes_in_step(float rotation)
    {
        spatial.Rotation = rotation;
        // A copy that gets the same changes by hand, so the module is not compared with its own
        // set.
        var covered = spatial.OccupiedCells.Clone();
        heard.Clear();

        spatial.AddGlobalOccupiedCells(new CellSet(8, 18, 2, 5));
        covered.Add(8, 18, 2, 5);
        Assert.True(covered.HasSameShape(spatial.OccupiedCells, ignoreTranslation: false));
        AssertMovesAsOne(covered);

        spatial.RemoveGlobalOccupiedCells(new CellSet(8, 18, 1, 5));
        covered.Remove(8, 18, 1, 5);
        Assert.True(covered.HasSameShape(spatial.OccupiedCells, ignoreTranslation: false));
        AssertMovesAsOne(covered);
    }

    [Fact]
    public void A_simple_one_leaves_its_cells_behind()
    {
        var simple = new SimpleSpatialModule(entity);
        // The set is taken as it stands: 7,7 stays covered although the anchor is 1,0, and the
        // moves below do not shift it.
        simple.Init(1.25f, 0, new CellSet(7, 7, 1, 1));
        heard.Clear();
        simple.Move(-0.5f, 0);
        Assert.Equal((0.75f, Cell.GetCell(0, 0)), (simple.X, simple.Cell));
        simple.Move(0.5f, 0);
        Assert.Equal((1.25f, Cell.GetCell(1, 0)), (simple.X, simple.Cell));
        simple.Move(0.5f, 0);
        AssertHeard("moved [1:0] [0:0] from 7,7", "moved [0:0] [1:0] from 7,7");

        // None of these three calls has an effect on a simple module: X stays 1.75 and one cell
        // stays covered.
        simple.SilentMoveTo(9, 9);
        simple.RotateAround(0, 0, 90);
        simple.AddGlobalOccupiedCells(new CellSet(0, 0, 5, 5));
        Assert.Equal((1.75f, 1), (simple.X, simple.OccupiedCells.Count));
    }

    [Fact]
    public void Everyone_hears_of_each_new_anchor_once()
    {
        var bus = new MessageBus();
        var moves = new List<EntityMovedMessage>();
        bus.Subscribe<EntityMovedMessage>(moves.Add);
        var publisher = new SpatialStatePublisherModule(bus);
        entity.AddModule(publisher);

        // 10.6 is still in cell 10, so only the second move, to 11.6, is published.
        spatial.Move(0.1f, 0);
        spatial.Move(1, 0);
        var move = Assert.Single(moves);
        Assert.Equal((publisher, entity, Cell.GetCell(10, 20), Cell.GetCell(11, 20)), (move.Sender, move.Entity, move.Old, move.New));
    }

    /// <summary>Only if the local cells fit the covered ones does the shape stay the same when it moves.</summary>
    private void AssertMovesAsOne(CellSet covered)
    {
        // Whole cells there and back, so that the next check starts from the same place.
        spatial.Move(100, 0);
        Assert.True(covered.Translated(100, 0).HasSameShape(spatial.OccupiedCells, ignoreTranslation: false));
        spatial.Move(-100, 0);
    }

    private void AssertCovers(string cells) => Assert.Equal(Sorted(cells.Split(' ')), Sorted(spatial.OccupiedCells.Select(Text)));
    private void AssertHeard(params string[] expected) => Assert.Equal(expected, heard);
    private static IEnumerable<string> Sorted(IEnumerable<string> cells) => cells.Order(StringComparer.Ordinal);
    private static string Text(Cell cell) => $"{cell.X},{cell.Y}";

    private sealed class Listener(List<string> heard) : ISpatialStateListener
    {
        /// <summary>
        /// The old cells are turned into text at once, so a later change to the set cannot alter
        /// the entry.
        /// </summary>
        public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells) =>
            heard.Add($"moved {old} {@new} from {Text(oldOccupiedCells)}");

        public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) =>
            heard.Add($"turned by {rotation} from {Text(oldOccupiedCells)}");

        public void OnDeformed(IEnumerable<Cell> oldOccupiedCells) => heard.Add($"deformed from {Text(oldOccupiedCells)}");

        /// <summary>
        /// The outer Text needs its class name, since this method hides it.
        /// </summary>
        private static string Text(IEnumerable<Cell> cells) =>
            cells.Any() ? string.Join(' ', Sorted(cells.Select(SpatialModuleTests.Text))) : "nothing";
    }
}
