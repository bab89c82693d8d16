/*
 * Checks how the loading service starts the other services, reports progress and copes with a
 * failure, and what pause listeners are told. InitializeLocation begins a pass that advances with
 * the stage's frames, so each test steps enough frames before it looks at the result. Later and
 * Sooner share one scripted routine and differ in priority, and Screen records what the player
 * would see.
 */
using System.Collections;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Marvet.Services.Core;
using Marvet.Services.Interruption;
using Marvet.Services.Loading;

namespace Halvorn.Tests.Publisher.Services;

[Collection(LogRecorder.Turns)]
public sealed class LoadingServiceTests
{
    private readonly Stage stage = new();
    private readonly Screen screen = new();
    private readonly LoadingService loading;

    public LoadingServiceTests()
    {
        loading = ServiceManager.Register<LoadingService>();
        loading.CurrentLoadingScreen = screen;
    }

    [Fact]
    public void Services_load_by_priority_behind_one_bar()
    {
        var done = 0;
        // Later is registered first, yet Sooner must load first, so the order comes from Priority
        // alone.
        var (later, sooner) = (ServiceManager.Register<Later>(), ServiceManager.Register<Sooner>());
        loading.EventEverythingInitialized += () => done++;

        loading.InitializeLocation(splitLoading: true);
        stage.Frames(2);
        // The frame rate is raised while loading and goes back to 30 when the pass ends, also
        // after a failure.
        Assert.Equal(1000, stage.World.System<Pace>().FrameRate);
        stage.Frames(8);
        // Split loading gives this pass half of the bar, a quarter for each service. Later at 0.5
        // makes (1 + 0.5) / 2 * 0.5 = 0.375.
        Assert.Equal([("", 0), ("Sooner", 0.125f), ("Sooner", 0.25f), ("Later", 0.375f), ("Later", 0.5f)], screen.Seen);
        Assert.Equal((1, true, 30), (done, loading.EveryThingInitialized, stage.World.System<Pace>().FrameRate));

        screen.Seen.Clear();
        loading.InitializeLocation(splitLoading: false);
        stage.Frames(2);
        Assert.Equal([("Later", 1)], screen.Seen);
        // The second pass tells both services again that everything is ready, but the event is not
        // raised a second time.
        Assert.Equal((1, 2, 2), (done, later.Ready, sooner.Ready));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failing_service_ends_the_pass_with_an_error_that_names_it(bool nested)
    {
        using var log = new LogRecorder();
        var failing = ServiceManager.Register<Sooner>();
        (failing.Failure, failing.Nested) = (new Exception("on purpose"), nested);
        // Its turn would come after Sooner, so it must stay uninitialized when Sooner fails.
        var later = ServiceManager.Register<Later>();
        var failed = 0;
        loading.EventInitializationFailed += () => failed++;
        loading.InitializeLocation(splitLoading: false);
        stage.Frames(5);

        Assert.True(log.Has(LogType.Error, "Sooner: \"on purpose"));
        Assert.Equal((1, false, false), (failed, later.IsInitialized, loading.EveryThingInitialized));
        Assert.Equal(30, stage.World.System<Pace>().FrameRate);

        // A failed pass does not block the next one: with the cause gone, the same services load
        // to the end.
        failing.Failure = null;
        loading.InitializeLocation(splitLoading: false);
        stage.Frames(9);
        Assert.True(loading.EveryThingInitialized);
    }

    [Theory]
    [InlineData(true, 180)]
    [InlineData(false, 0)]
    public void Listeners_learn_how_long_an_interruption_will_be(bool showing, float expectedLength)
    {
        ServiceManager.Register<InterruptionService>();
        ServiceManager.Register<Video>().SyntheticPause = showing;
        var reminders = ServiceManager.Register<Reminders>();
        stage.Pause(true);
        stage.Pause(false);
        // Without a synthetic pause the expected length is 0. The end of the pause reports the
        // same length as its beginning.
        Assert.Equal([(true, expectedLength), (false, expectedLength)], reminders.Heard);
    }

    private class Later : IService, IInitializeableService
    {
        public Exception? Failure { get; set; }
        public bool Nested { get; set; }
        public int Ready { get; private set; }
        public bool IsInitialized { get; private set; }
        public float Progress { get; private set; }
        public string InitializeMessage => GetType().Name;
        public virtual GameInitializingPriorities Priority => GameInitializingPriorities.NormalInitialization;

        /// <summary>
        /// When nested, the outer routine yields the working one as an element, so the exception
        /// rises one level deeper and must still be logged under the service's name.
        /// </summary>
        public IEnumerator Initialize() => Nested ? new[] { Work() }.GetEnumerator() : Work();

        private IEnumerator Work()
        {
            Progress = 0.5f;
            yield return null;
            // Thrown after the first yield, so the failure comes in the middle of the routine and
            // not from the call to Initialize.
            if (Failure is not null) throw Failure;
            Progress = 1;
            IsInitialized = true;
        }

        public void OnEverythingInitialized() => Ready++;
    }

    private sealed class Sooner : Later
    {
        public override GameInitializingPriorities Priority => GameInitializingPriorities.SerializationService;
    }

    private sealed class Screen : ILoadingScreen
    {
        public List<(string, float)> Seen { get; } = [];
        /// <summary>
        /// Setting the message renames the newest entry, so a progress value has to come first, or
        /// Seen[^1] throws on the empty list. Progress 0.125 adds ("", 0.125), and the message then
        /// makes it ("Sooner", 0.125). The initial "" goes straight to the field and skips the
        /// setter.
        /// </summary>
        public string Message { get; set { field = value; Seen[^1] = (value, Seen[^1].Item2); } } = "";
        public float Progress { set => Seen.Add((Message, value)); }
        public string? LoadingScreenTip { get; set; }

        public void Show() { }
        public void Hide() { }
    }

    private sealed class Video : IService, IPausingService
    {
        public bool SyntheticPause { get; set; }
        public float SyntheticPauseLength => 180;
    }

    private sealed class Reminders : IService, IOnPauseListenerService
    {
        public List<(bool, float)> Heard { get; } = [];

        public void OnPause(bool pauseState, float expectedLength) => Heard.Add((pauseState, expectedLength));
    }
}
