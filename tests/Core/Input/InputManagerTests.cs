/*
 * Follows InputManager through starting, stopping and replacing input modes, by way of a Mode that
 * writes each call it gets into a shared list. The test class is itself the world view and reports
 * cell [5:5], while the constructor injects [2:3] as the current cell. The two cells differ so
 * that the log shows which source a mode was given. Most checks compare the exact order of calls,
 * so a reordering inside InputManager shows up here.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;

namespace Halvorn.Tests.Core.Input;

public sealed class InputManagerTests : IWorldPositionProvider
{
    private readonly InputManager input = new();
    private readonly List<string> calls = [];

    public InputManagerTests()
    {
        Assert.True(input.IsDefaultInputMode());
        Assert.True(input.Handles(Cell.Empty));
        // Subscribed ahead of all modes, so each switch adds one "changed" to the log, including
        // the switch back to the default mode.
        input.OnInputModeChanged += (_, _) => calls.Add("changed");
        input.WorldView = this;
        input.InjectCurrentCell(Cell.GetCell(2, 3));
    }

    [Fact]
    public void Starting_a_mode_cancels_the_one_before()
    {
        input.StartInputMode(new Mode("A", calls));
        input.StartInputMode(new Mode("B", calls));
        input.StartInputMode(null);
        // A new mode gets the current cell, then Start, then the start position, and only then is
        // the change announced. The old mode is cancelled and cleaned up before its successor sees
        // anything. Passing null starts no mode, which leaves just the last "changed".
        Assert.Equal("A at [2:3], A starts, A sees [5:5], changed, A cancels, A cleans up, "
            + "B at [2:3], B starts, B sees [5:5], changed, B cancels, B cleans up, changed", string.Join(", ", calls));
        Assert.True(input.IsDefaultInputMode());
    }

    [Theory]
    [InlineData(InputModeStop.Commit, "A commits")]
    [InlineData(InputModeStop.Cancel, "A cancels")]
    public void A_mode_that_ends_may_hand_over_to_another(InputModeStop stop, string end)
    {
        var next = new Mode("B", calls);
        // AtEnd runs inside the commit or cancel of A, so B starts while A is still ending. A is
        // cleaned up last, and that must not remove B as the current mode.
        input.StartInputMode(new Mode("A", calls) { AtEnd = () => input.StartInputMode(next) });
        calls.Clear();
        input.StopInputMode(stop);
        Assert.Equal([end, "B at [2:3]", "B starts", "B sees [5:5]", "changed", "A cleans up"], calls);
        Assert.Same(next, input.GetCurrentInputMode());

        input.StopInputMode(stop);
        Assert.True(input.IsDefaultInputMode());
    }

    [Fact]
    public void A_mode_started_while_another_is_replaced_is_cancelled_too()
    {
        var between = new Mode("B", calls);
        input.StartInputMode(new Mode("A", calls) { AtEnd = () => input.StartInputMode(between) });
        input.StartInputMode(new Mode("C", calls));
        // The last six entries are the two for the end of B and four for the start of C: cell,
        // start, position, changed. The range takes the first two of them, which proves that B was
        // ended before C began.
        Assert.Equal(["B cancels", "B cleans up"], calls[^6..^4]);
    }

    [Fact]
    public void What_was_pressed_is_let_go_once()
    {
        input.StartInputMode(new Mode("A", calls));
        calls.Clear();
        using var entity = new GameEntity();
        input.InjectDown(Cell.Empty, entity);
        input.InjectUp(Cell.Empty);
        input.InjectUp(Cell.Empty);
        input.InjectCurrentCell(Cell.GetCell(2, 3));
        // InjectUp is given no entity, so the first one passes on what InjectDown remembered and
        // the second finds nothing left. Injecting [2:3] again adds no entry, because the cell has
        // not changed.
        Assert.Equal(["A down something", "A up something", "A up nothing"], calls);
    }

    Cell IWorldPositionProvider.GetCurrentWorldViewCell() => Cell.GetCell(5, 5);

    private sealed class Mode(string name, List<string> calls) : InputMode, IStartPositionInputMode
    {
        public Action? AtEnd { get; init; }
        public override bool ShouldScrollAtBorder => true;
        public Cell StartPosition { set => calls.Add($"{name} sees {value}"); }

        public override void Start() => calls.Add($"{name} starts");

        public override void SetDown(bool down, Cell cell, GameEntity? entity) =>
            calls.Add($"{name} {(down ? "down" : "up")} {(entity is null ? "nothing" : "something")}");

        protected override void CleanUp() => calls.Add($"{name} cleans up");
        protected override void CommitInternal() => End("commits");
        protected override void CancelInternal() => End("cancels");

        protected override void OnCurrentCellSet(Cell? cell, bool changed)
        {
            // Skips repeated cells, so an entry appears only when the manager reports a change.
            if (changed) calls.Add($"{name} at {cell}");
        }

        private void End(string how)
        {
            calls.Add($"{name} {how}");
            AtEnd?.Invoke();
        }
    }
}
