/*
 * Turns levels, purchases and the finished tutorial into messages and passes them to SendMessage,
 * which hands them to the Sdk when there is consent and network and otherwise queues them.
 * SendQueue empties the queue again, called by Initialize and by the Retry routine that polls for
 * the network. Serialize and Deserialize carry the queue through the savegame, so Deserialize has
 * to run before Initialize if stored events are to go out with it. A subclass can override
 * TryInitializeAdjust to put off the start until the player is known.
 */
using System.Collections;
using System.Globalization;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Integrations.Consent;
using Marvet.Payment;
using Marvet.Services.Core;
using Marvet.Services.Loading;
using Marvet.Services.PlayerData;
using Marvet.Services.Savegame;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>
/// Reports what players reach and pay to whoever counts which advertisement has brought them. Without consent or network, the events wait
/// in the savegame.
/// </summary>
public class AdjustService : Component, IService, IInitializeableService, IGameSerializer, IConsentService, IPurchaseReport
{
    private const string Environment = "Production", UserKey = "userID", GameKey = "zadadodiID", ConsentPartner = "google_dma";

    /// <summary>
    /// Auto writes a type name only where the object differs from the declared type. The queue is
    /// declared with the abstract AdjustMessage, so its entries get one, such as
    /// "AdjustLevelMessage". Renaming a message class makes stored events of that kind unreadable.
    /// </summary>
    private static readonly JsonSerializerSettings StoredForm = new()
    {
        TypeNameHandling = TypeNameHandling.Auto, SerializationBinder = new AdjustMessageNames(),
    };

    private readonly Dictionary<string, string> callbackParameters = [];
    private Queue<AdjustMessage> queue = [];
    private Routine? retrying;
    /// <summary>
    /// Stays set through Deinitialize, so a later run only refreshes the parameters and doesn't
    /// start the Sdk a second time.
    /// </summary>
    private bool started;

    /// <summary>By which the counting service knows this game.</summary>
    public string AppToken { get; set; } = "";

    /// <summary>The publisher's number of this game; 0 for none.</summary>
    public int ZadaDodiId { get; set; }

    /// <summary>How many events wait at most.</summary>
    public int BufferedMessagesLimit { get; set; } = 50;

    public string LevelAchievedEventToken { get; set; } = "";
    public string PurchaseEventToken { get; set; } = "";
    public string TutorialCompletedEventToken { get; set; } = "";

    /// <summary>Who the player is. Each event gets a copy.</summary>
    public IReadOnlyDictionary<string, string> CallbackParameters => callbackParameters;

    public bool IsInitialized { get; private set; }
    public float Progress => IsInitialized ? 1 : 0;
    public string InitializeMessage => "Initialize Adjust";
    public GameInitializingPriorities Priority => (GameInitializingPriorities)(-980);
    public bool Serialized { get; set; }
    public bool DeSerialized { get; set; }
    public SDKIdentifier Identifier => SDKIdentifier.Adjust;
    public GroupIdentifier Group => GroupIdentifier.Analytics;

    protected static IAttributionSdk Sdk => ServiceLocator.GetService<IAttributionSdk>();

    protected virtual bool Online => World.System<Machine>().Online;

    public void SendLevelUp(int level) => SendLevelUp(level, LevelAchievedEventToken);

    /// <summary>The payment service calls it once for each purchase.</summary>
    public void AutoSendPurchase(string transactionId, double price, string currencyCode) => SendMessage(new AdjustPurchaseMessage
    {
        Token = PurchaseEventToken, CallbackParams = new(callbackParameters),
        TransactionId = transactionId, Price = price, CurrencyCode = currencyCode,
    });

    [Obsolete("The payment service reports each purchase by itself.")]
    public void SendPurchase(string transactionId, double price, string currencyCode) =>
        AutoSendPurchase(transactionId, price, currencyCode);

    public void SendTutorialCompleted() =>
        SendMessage(new AdjustTutorialCompletedMessage { Token = TutorialCompletedEventToken, CallbackParams = new(callbackParameters) });

    /// <summary>
    /// Finishes in a single step and reports itself initialized even if events still wait.
    /// </summary>
    public IEnumerator Initialize()
    {
        TryInitializeAdjust();
        SendQueue();
        IsInitialized = true;
        yield break;
    }

    /// <summary>The run ends, and the next one may be another player's.</summary>
    public IEnumerator Deinitialize()
    {
        // The queue is left alone: waiting messages hold their own copies of the parameters, so
        // clearing the dictionary doesn't change whose events they are.
        IsInitialized = false;
        callbackParameters.Clear();
        Sdk.RemoveGlobalCallbackParameters();
        yield break;
    }

    /// <summary>Tells the partner what the player has answered.</summary>
    public void OnConsentChanged()
    {
        var service = PublisherServices.GetService<SDKConsentService>();
        var consent = service.GetGoogleConsent();
        Sdk.TrackPartnerSharing(ConsentPartner, new Dictionary<string, string>
        {
            ["eea"] = Digit(service.IsEea()),
            ["ad_personalization"] = Digit(Grants(ConsentType.AD_PERSONALIZATION)),
            ["ad_user_data"] = Digit(Grants(ConsentType.AD_USER_DATA)),
        });

        // A type without an answer counts as not granted. A player in the EEA who has granted only
        // AD_USER_DATA gives eea 1, ad_personalization 0 and ad_user_data 1.
        bool Grants(ConsentType type) => consent.TryGetValue(type, out var status) && status == ConsentStatus.GRANTED;
        static string Digit(bool value) => value ? "1" : "0";
    }

    public string Serialize() => JsonConvert.SerializeObject(new { MessageQueue = queue }, StoredForm);

    /// <summary>An event that can't be read costs only itself.</summary>
    public void Deserialize(string json)
    {
        // Replaces whatever was queued before. A missing MessageQueue leaves the queue empty, and
        // a null entry is skipped. Text that is no JSON object throws to the caller, as only
        // single entries are caught.
        queue = [];
        var serializer = JsonSerializer.Create(StoredForm);
        foreach (var entry in JObject.Parse(json)["MessageQueue"] as JArray ?? [])
        {
            try
            {
                if (entry.ToObject<AdjustMessage>(serializer) is { } message) queue.Enqueue(message);
            }
            catch (JsonException error) { Warn($"A stored event is lost: {error.Message}"); }
        }
    }

    /// <summary>
    /// The token is a parameter so that one level can be counted twice: the subclass sends level 10
    /// with the general token and again with that level's own.
    /// </summary>
    protected void SendLevelUp(int level, string token) =>
        SendMessage(new AdjustLevelMessage { Token = token, CallbackParams = new(callbackParameters), Level = level });

    /// <returns>It was sent, and need not wait.</returns>
    protected bool SendMessage(AdjustMessage message)
    {
        // Without consent no routine is started. The event stays until Initialize or a Retry calls
        // SendQueue.
        if (!this.HasConsent)
        {
            Enqueue(message);
            return false;
        }
        if (Online)
        {
            // This refreshes the Sdk's global parameters, but the message keeps those copied when
            // it was made.
            TryInitializeAdjust();
            ServiceLogger.Log(this, $"Sending {message}");
            Sdk.TrackEvent(message.ToEvent());
            return true;
        }
        Enqueue(message);
        // The earlier routine is replaced, so repeated events without network don't pile up
        // several polling loops.
        StopRoutine(retrying);
        retrying = StartRoutine(Retry());
        return false;
    }

    /// <summary>Starts the counting if it hasn't started, and tells it who plays.</summary>
    protected virtual void TryInitializeAdjust()
    {
        if (!started) InitializeAdjust();
        RefreshCallbackParameters();
    }

    protected virtual void InitializeAdjust()
    {
        OnBeforeInitializeAdjust();
        ServiceLogger.Log(this, "Initializing Adjust");
        RefreshCallbackParameters();
        // Set before Start is called, so a failure there isn't followed by another start with the
        // next event.
        started = true;
        // It has to know what it may do before it does anything.
        OnConsentChanged();
        ServiceLogger.Log(this, $"Running adjust in {Environment} environment");
        // The callbacks only log. An event that the Sdk fails to deliver doesn't come back into
        // the queue.
        Sdk.Start(new(AppToken, Environment, data => WarnOfFailure("session", data), data => WarnOfFailure("event", data)));
        Sdk.GetAdId(id => ServiceLogger.Log(this, $"Adjust Device ID: {id}"));
        OnAfterInitializeAdjust();
    }

    protected virtual void OnBeforeInitializeAdjust() { }

    protected virtual void OnAfterInitializeAdjust() { }

    protected virtual string GetUserId() => PlayerDataUtility.GetRequiredData<PaymentId>().Id ?? "";

    private void Enqueue(AdjustMessage message)
    {
        // At the limit the newcomer is dropped and the older events stay.
        if (queue.Count >= BufferedMessagesLimit)
        {
            Warn($"Message limit exceeded! Discarding {message}");
            return;
        }
        ServiceLogger.Log(this, $"Queueing {message}");
        queue.Enqueue(message);
        Serialized = false;
    }

    /// <summary>Oldest first, until one has to go back and wait.</summary>
    private void SendQueue()
    {
        Serialized = false;
        // SendMessage puts an event it can't send at the back, so A, B, C becomes B, C, A and the
        // loop ends. Taking it out first makes room for it: with 50 waiting at a limit of 50, it
        // returns as the fiftieth.
        while (queue.TryDequeue(out var message) && SendMessage(message)) { }
    }

    private IEnumerator Retry()
    {
        while (this.HasConsent && !Online) yield return Wait.RealSeconds(1);
        // The loop also ends when consent is withdrawn. Then nothing is sent and the queue stays
        // as it is.
        if (this.HasConsent) SendQueue();
    }

    private void RefreshCallbackParameters()
    {
        // Values go to two places: callbackParameters is copied into new messages, while the Sdk
        // adds its global ones to the events it sends.
        Refresh(UserKey, GetUserId());
        if (ZadaDodiId != 0) Refresh(GameKey, ZadaDodiId.ToString(CultureInfo.InvariantCulture));

        void Refresh(string key, string value)
        {
            callbackParameters[key] = value;
            Sdk.RemoveGlobalCallbackParameter(key);
            Sdk.AddGlobalCallbackParameter(key, value);
        }
    }

    private void WarnOfFailure(string what, object data) => Warn($"Adjust {what} failure: {JsonConvert.SerializeObject(data)}");

    private void Warn(string message) => ServiceLogger.Log(this, message, ServiceLogger.LogTypes.Warning);
}
