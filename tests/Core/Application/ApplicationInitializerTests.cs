/*
 * Checks in which order services start, get ready and end, and how the updater treats those who
 * join or leave while it runs. Services, tickers and bus subscribers leave their traces in plain
 * lists and counters, which each test compares as a whole. The constructor ties the initializer to
 * the updater, so a run goes on only as Frames calls Update. xUnit makes a new instance for each
 * test, so bus, updater and calls start out empty.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;

namespace Halvorn.Tests.Core.Application;

public sealed class ApplicationInitializerTests
{
    private readonly MessageBus bus = new();
    private readonly ApplicationUpdater updater = new();
    private readonly ApplicationInitializer initializer;
    private readonly List<string> calls = [];

    public ApplicationInitializerTests()
    {
        initializer = new(bus);
        initializer.SetUpdater(updater);
        bus.Subscribe<InitializedMessage>(message => calls.Add($"{message.InitializedObject} ready"));
        bus.Subscribe<AllInitializedMessage>(_ => calls.Add("all"));
    }

    [Fact]
    public void Phases_run_upward_and_each_waits_for_the_one_before()
    {
        // A service with atOnce false starts but is not ready until the test calls Complete, so it
        // holds up phase 2.
        var slow = Register("slow", 1, atOnce: false);
        Register("last", 2);
        Register("first", -1);
        initializer.InitializeAll();
        // A second call during a run must change nothing: each name is expected once.
        initializer.InitializeAll();

        Frames(4);
        // The order is that of the phases, -1 then 1, not that of registering. "last" is missing
        // even after four frames because "slow" is not ready.
        Assert.Equal(["first", "first ready", "slow"], calls);
        slow.Complete();
        Frames(4);
        Assert.Equal(["first", "first ready", "slow", "slow ready", "last", "last ready", "all"], calls);
    }

    [Fact]
    public void A_service_waits_for_those_it_needs_and_passes_the_word_on()
    {
        var egg = Register("egg", 0, atOnce: false);
        var hen = new Service(this, "hen", 0, atOnce: true, egg);
        // The farm is registered before the hen it needs, so the right order can come only from
        // Dependencies. That is why the hen is made by hand and registered afterwards.
        var farm = Register("farm", 0, atOnce: true, hen);
        initializer.RegisterInitializable(hen, 0);
        initializer.InitializeAll();

        Frames(2);
        Assert.Equal(["egg"], calls);
        egg.Complete();
        // One frame is enough for the whole chain: the egg's readiness lets the hen start, and the
        // hen's the farm.
        Frames(1);
        Assert.True(farm.IsInitialized);
        Assert.Equal(["egg", "egg ready", "hen", "hen ready", "farm", "farm ready", "all"], calls);
    }

    [Fact]
    public void A_restart_ends_all_even_if_one_fails_and_the_next_run_does_everything_once()
    {
        var lazy = Register("lazy", 0, atOnce: false);
        Register("waiting", 0, atOnce: true, lazy);
        Register("bad", 0).FailsToEnd = true;
        Register("good", 0);
        initializer.InitializeAll();
        Frames(2);
        bus.Publish(new DeInitializeApplicationMessage(this));
        // No frame passes between message and check, so ending happens within Publish. "lazy" was
        // never ready and "waiting" never started, yet both are ended; "bad" throws before it can
        // write its line.
        Assert.Equal(["lazy ends", "waiting ends", "good ends"], calls[^3..]);

        // Only the record is emptied. The services stay registered, and the next run starts them
        // again, "bad" included.
        calls.Clear();
        initializer.InitializeAll();
        Frames(2);
        lazy.Complete();
        Frames(1);
        Assert.Equal(["lazy", "bad", "good", "bad ready", "good ready", "lazy ready", "waiting", "waiting ready", "all"], calls);
    }

    [Fact]
    public void A_latecomer_gets_a_run_of_its_own()
    {
        // A run without services also ends with "all", after one frame.
        initializer.InitializeAll();
        Frames(1);
        // Registering after the end of a run is enough to begin another; nobody calls
        // InitializeAll again.
        Register("late", 1);
        Frames(3);
        Assert.Equal(["all", "late", "late ready", "all"], calls);
    }

    [Fact]
    public void Who_hears_that_all_are_ready_may_bring_another_or_fail()
    {
        var guest = new Service(this, "guest", 0, atOnce: true);
        // Declared before it is assigned so that the handler can end its own subscription.
        // Otherwise the "all" of the guest's run would throw again.
        MessageSubscriptionToken? hearing = null;
        hearing = bus.Subscribe<AllInitializedMessage>(_ =>
        {
            hearing!.Dispose();
            initializer.RegisterInitializable(guest, 0);
            throw new NullReferenceException("on purpose");
        });
        initializer.InitializeAll();
        // The error comes out through Update, but the guest registered just before it still gets
        // its run in the next frames.
        Assert.Throws<NullReferenceException>(() => Frames(1));
        Frames(3);
        Assert.Equal(["all", "guest", "guest ready", "all"], calls);
    }

    [Fact]
    public void The_updater_calls_those_who_want_it_and_newcomers_at_once()
    {
        var once = new Ticker(() => false);
        updater.AddUpdatable(once);
        Ticker? leaving = null;
        // This one leaves twice over, by RemoveUpdatable and by returning false. That must not
        // cost its neighbour "stays" a turn.
        leaving = new Ticker(() =>
        {
            updater.RemoveUpdatable(leaving!);
            return false;
        });
        updater.AddUpdatable(leaving);
        var newcomer = new Ticker(() => true);
        var stays = new Ticker(() => true);
        updater.AddUpdatable(stays);
        // The newcomer is added in the middle of the first Update and is already called in it,
        // hence its two ticks after two updates.
        stays.Then = () => updater.AddUpdatable(newcomer);
        updater.Update(1);
        // Without this the newcomer would be added a second time.
        stays.Then = null;
        updater.Update(1);

        Assert.Equal([1, 1, 2, 2], [once.Ticks, leaving.Ticks, stays.Ticks, newcomer.Ticks]);
    }

    /// <summary>
    /// The earlier one has had its first tick when it is removed, and gets no second. If the
    /// remover stays, it removes the same one again in the second update, which must do no harm.
    /// The later one gets both its ticks in either case.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void Who_removes_an_earlier_one_is_taken_at_its_word_and_the_next_has_its_turn(bool stays, int ticks)
    {
        var (earlier, remover, later) = (new Ticker(() => true), new Ticker(() => stays), new Ticker(() => true));
        remover.Then = () => updater.RemoveUpdatable(earlier);
        foreach (var ticker in (Ticker[])[earlier, remover, later]) updater.AddUpdatable(ticker);
        updater.Update(1);
        updater.Update(1);

        Assert.Equal([1, ticks, 2], [earlier.Ticks, remover.Ticks, later.Ticks]);
    }

    private Service Register(string name, int phase, bool atOnce = true, params IInitializable[] needs)
    {
        var service = new Service(this, name, phase, atOnce, needs);
        // The 99 is the same for all, so the phases seen in the tests can come only from
        // PriorityNum.
        initializer.RegisterInitializable(service, 99);
        return service;
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++) updater.Update(0.1f);
    }

    /// <summary>
    /// Writes its name when started and "ends" when ended; the "ready" line comes from the bus
    /// subscription in the constructor.
    /// </summary>
    private sealed class Service(ApplicationInitializerTests test, string name, int phase, bool atOnce, params IInitializable[] needs)
        : InitializableService(test.bus)
    {
        public bool FailsToEnd { get; set; }
        public override int PriorityNum => phase;
        protected override IEnumerable<IInitializable> Dependencies => needs;

        public void Complete() => IsInitializedSelf = true;

        /// <summary>
        /// The "ready" lines are made from this, as the message holds the service itself.
        /// </summary>
        public override string ToString() => name;

        protected override void InitializeSelf()
        {
            test.calls.Add(name);
            if (atOnce) Complete();
        }

        protected override void DeInitializeSelf()
        {
            if (FailsToEnd) throw new InvalidOperationException("on purpose");
            test.calls.Add($"{name} ends");
        }
    }

    private sealed class Ticker(Func<bool> stays) : IUpdatable
    {
        public int Ticks { get; private set; }
        public Action? Then { get; set; }

        public void SetUpdater(IUpdater updater) { }
        public bool OnFixedStep(float dtime) => true;

        /// <summary>
        /// Then runs before the answer is given, so whatever it adds or removes happens while the
        /// updater is still in the middle of its round.
        /// </summary>
        public bool TimedUpdate(float dtime)
        {
            Ticks++;
            Then?.Invoke();
            return stays();
        }
    }
}
