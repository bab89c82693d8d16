/*
 * Checks how commands gather in the lazy batch, merge, fail and leave it. Each command runs when
 * it is executed and leaves an entry in the batch; the delegate set in the constructor writes
 * every batch that leaves as one string into sent. The batch manager sends nothing by itself, so
 * the tests call Execute to let a batch go and Reset to end it, and what came meanwhile goes with
 * the Execute after that.
 */
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Commands;
using Halvorn.Tests.Game.Parks;
using Halvorn.Tests.Game.Ui;

namespace Halvorn.Tests.Game.Commands;

public sealed class CommandTests : IDisposable, ICoroutineStarter
{
    private readonly GameScreen screen = new();
    private readonly TestBatches batches = new();
    private readonly List<string> sent = [];
    /// <summary>
    /// Counts the sweeps really done, which tells merged entries from skipped work.
    /// </summary>
    private int swept;

    public CommandTests()
    {
        screen.Services.RegisterInstance<IBatchManager>(null, batches);
        screen.Services.RegisterInstance<ICoroutineStarter>(null, this);
        screen.Services.RegisterInstance<IInstanceManager>(null, new TestParks());
        // An entry without a count writes its bare name, since null adds nothing: three merged
        // sweeps read sweep3, an urgent command reads urgent.
        LazyBatch.ExecutionDelegate += (_, data) =>
            sent.Add(string.Join(' ', data.Select(command => $"{command["command_name"]}{command.GetValueOrDefault("count")}")));
    }

    private ExecutionBatch LazyBatch => batches.LazyBatch;

    [Fact]
    public void One_entry_tells_of_all_that_can_be_merged()
    {
        for (var i = 0; i < 3; i++) new Sweep(this).Execute();
        LazyBatch.Execute();
        // Comes between Execute and Reset, so it must not be merged into the entry that has left
        // and starts again at 1.
        new Sweep(this).Execute();
        LazyBatch.Reset(out _);
        LazyBatch.Execute();
        Assert.Equal(["sweep3", "sweep1"], sent);
        Assert.Equal(4, swept);
    }

    [Fact]
    public void What_fails_is_not_told_and_holds_nothing_up()
    {
        new Sweep(this).Execute();
        // Throws while it is being executed, so it leaves no entry and the count of the sweep
        // before stays 1.
        Assert.Throws<InvalidOperationException>(() => new Sweep(this) { Broom = () => throw new InvalidOperationException() }.Execute());
        // The callback fails only after the command has done its work, so its entry is still sent.
        var urgent = new Urgent { CommandCallback = _ => throw new InvalidOperationException() };
        Assert.Throws<InvalidOperationException>(urgent.Execute);
        Assert.True(LazyBatch.ShouldExecute());
        LazyBatch.Execute();
        Assert.Equal(["sweep1 urgent"], sent);
    }

    [Fact]
    public void A_batch_that_leaves_meanwhile_takes_only_what_is_complete()
    {
        new Urgent().Execute();
        // The batch leaves in the middle of the sweep, which has no entry yet. Only the urgent
        // command goes, and the sweep follows after the Reset.
        new Sweep(this) { Broom = LazyBatch.Execute }.Execute();
        Assert.Equal(["urgent"], sent);
        // Sends nothing, because the batch that left has not been reset. That is why Reset reports
        // more.
        LazyBatch.Execute();
        LazyBatch.Reset(out var more);
        Assert.True(more);
        LazyBatch.Execute();
        Assert.Equal(["urgent", "sweep1"], sent);
    }

    [Fact]
    public void What_is_too_much_for_one_batch_follows_with_the_next()
    {
        // Runs up to and including Most, which makes one command too many. They are not merged, so
        // the batches hold Most entries and 1.
        for (var i = 0; i <= BatchSize.Most; i++) new Urgent().Execute();
        var before = LazyBatch.Version;
        LazyBatch.Execute();
        Assert.NotEqual(before, LazyBatch.Version);
        LazyBatch.Reset(out var more);
        Assert.True(more);
        LazyBatch.Execute();
        Assert.Equal([BatchSize.Most, 1], sent.Select(batch => batch.Split(' ').Length));
    }

    public Routine StartCoroutine(System.Collections.IEnumerator routine) => screen.World.Routines.Start(routine);

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void Dispose() => screen.Dispose();

    private sealed class Sweep(CommandTests yard) : AbstractCommand
    {
        public Action? Broom { get; init; }
        public override string CommandName => "sweep";

        public override bool CanBeMerged(ICommand? command) => command is Sweep;

        /// <summary>
        /// The count is unboxed as an int, so AddTransferData has to store exactly that type under
        /// this key.
        /// </summary>
        public override void Merge(Dictionary<string, object?> previousData) => previousData["count"] = (int)previousData["count"]! + 1;

        protected override void ExecuteCommand()
        {
            // Runs before the counting, so a broom that throws leaves swept as it was.
            Broom?.Invoke();
            yard.swept++;
        }

        protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("count", 1);
    }

    private sealed class Urgent : AbstractCommand
    {
        public Urgent() => BatchCategory = BatchType.Instant;

        public override string CommandName => "urgent";

        protected override void ExecuteCommand() { }

        protected override void AddTransferData(Dictionary<string, object?> data) { }
    }
}
