/*
 * Tests that attribution events are queued while there is no network, survive a restart and go out
 * in order, and that consent is told before counting starts. Service is the AdjustService under
 * test with a network that can be switched, and Counter takes the place of the SDK and records
 * what reaches it. The constructor registers Counter before Start adds a service to the screen.
 * Time passes through screen.Wait, and Dispose clears the screen away after each test.
 */
using Halvorn.Fennic.Integrations.Attribution;
using Halvorn.Fennic.Integrations.Consent;
using Halvorn.Tests.Game.Ui;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Tests.Game.Attribution;

public sealed class AttributionTests : IDisposable
{
    private readonly GameScreen screen = new();
    private readonly Counter counter = new();

    public AttributionTests()
    {
        screen.Services.RegisterInstance<IAttributionSdk>(null, counter);
        PublisherServices.Register<SDKConsentService>();
    }

    /// <summary>
    /// Start sets BufferedMessagesLimit to 3, so of four waiting events the newest is dropped and
    /// the older three are kept.
    /// </summary>
    [Fact]
    public void Events_wait_for_the_network_and_go_out_in_their_order_when_it_is_back()
    {
        var service = Start(online: false);
        for (var level = 1; level <= 4; level++) service.SendLevelUp(level);
        screen.Wait(3);
        Assert.Empty(counter.Levels);
        service.HasNetwork = true;
        screen.Wait(2);
        // The fourth had no place any more.
        Assert.Equal(["1", "2", "3"], counter.Levels);
    }

    [Fact]
    public void Waiting_events_are_kept_over_a_restart_and_a_broken_one_costs_only_itself()
    {
        var before = Start(online: false);
        before.SendLevelUp(7);
        before.AutoSendPurchase("t1", 4.99, "EUR");
        before.SendTutorialCompleted();
        // Serialized is false here, as the waiting events have not been written out yet.
        Assert.False(before.Serialized);
        var stored = before.Serialize();
        // The replacements below rely on this spelling. If the format changed, Replace would
        // quietly change nothing, so the text is checked first.
        Assert.Contains("""{"$type":"AdjustLevelMessage",""", stored);

        var after = Start(online: true);
        // Damages the stored queue in three ways: the tutorial event names a type that is no
        // message, a bare 7 stands in front, and a level message has no content. The whole level
        // and purchase events must still come through.
        after.Deserialize(stored
            .Replace("AdjustTutorialCompletedMessage", "System.IO.FileInfo")
            .Replace("\"MessageQueue\":[", "\"MessageQueue\":[7,{\"$type\":\"AdjustLevelMessage\"},"));
        after.StartRoutine(after.Initialize());
        Assert.Equal(["level", "purchase"], counter.Events.Select(static reached => reached.Token));
        Assert.Equal((4.99, "EUR", "t1"), (counter.Events[1].Revenue, counter.Events[1].CurrencyCode, counter.Events[1].TransactionId));
        // The user id comes from GetUserId of the service that sends.
        Assert.Equal("player", counter.Events[0].CallbackParameters["userID"]);
    }

    /// <summary>
    /// Calls holds the consent and the start but no events, so the level up does not appear in the
    /// expected list.
    /// </summary>
    [Fact]
    public void The_consent_is_told_before_the_counting_starts()
    {
        var service = Start(online: true);
        service.StartRoutine(service.Initialize());
        service.SendLevelUp(2);
        Assert.Equal(["google_dma: eea=1 ad_personalization=1 ad_user_data=1", "start"], counter.Calls);
    }

    public void Dispose() => screen.Dispose();

    /// <summary>
    /// The properties are set before the service is added to the screen, so its OnCreate finds the
    /// tokens, the limit and the network state in place.
    /// </summary>
    private Service Start(bool online) => screen.Add(new Service
    {
        HasNetwork = online, BufferedMessagesLimit = 3, LevelAchievedEventToken = "level", PurchaseEventToken = "purchase",
        TutorialCompletedEventToken = "tutorial",
    });

    private sealed class Service : AdjustService
    {
        public bool HasNetwork { get; set; }

        /// <summary>
        /// Read anew at each question, so a test can bring the network back while the service runs.
        /// </summary>
        protected override bool Online => HasNetwork;

        protected override void OnCreate() => TryInitializeAdjust();

        protected override string GetUserId() => "player";
    }

    /// <summary>
    /// Records events and calls in two lists and answers questions at once, inside the call, so no
    /// test has to wait for the SDK.
    /// </summary>
    private sealed class Counter : IAttributionSdk
    {
        public List<AttributionEvent> Events { get; } = [];
        public List<string> Calls { get; } = [];
        /// <summary>
        /// Looks up "value" in each event, and throws for one without it; use it where just level
        /// events were sent.
        /// </summary>
        public IEnumerable<string> Levels => Events.Select(static reached => reached.CallbackParameters["value"]);

        public void Start(AttributionConfig config) => Calls.Add("start");

        public void AddGlobalCallbackParameter(string key, string value) { }

        public void RemoveGlobalCallbackParameter(string key) { }

        public void RemoveGlobalCallbackParameters() { }

        public void TrackEvent(AttributionEvent reached) => Events.Add(reached);

        /// <summary>
        /// Joins the options in the order they arrive, so that order is part of what the consent
        /// test expects.
        /// </summary>
        public void TrackPartnerSharing(string partner, IReadOnlyDictionary<string, string> options) =>
            Calls.Add($"{partner}: {string.Join(' ', options.Select(static option => $"{option.Key}={option.Value}"))}");

        public void IsEnabled(Action<bool> answer) => answer(true);

        public void GetAdId(Action<string?> answer) => answer("id");

        public void GetAttribution(Action<AttributionSource?> answer) => answer(null);
    }
}
