/*
 * Stands between the game and the Cinema, which plays the videos through a rewarded and an
 * interstitial handler. OnRegister binds the handlers, Initialize prepares them and starts the
 * Cinema, and its completion event sets IsInitialized. A request goes to the rewarded handler;
 * TryShowAd makes an ad the CurrentAd and starts it, or first shows the notice. CurrentAd blocks
 * further requests until the ad ends. The player's acceptance is kept in the savegame.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Integrations.Consent;
using Halvorn.Fennic.Integrations.Videos.Ads;
using Halvorn.Fennic.Integrations.Videos.Films;
using Halvorn.Fennic.Integrations.Videos.Notice;
using Marvet.Languages;
using Marvet.Services.Core;
using Marvet.Services.Interruption;
using Marvet.Services.Languages;
using Marvet.Services.Loading;
using Marvet.Services.Savegame;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Plays one video at a time, and asks the player once before his first.</summary>
public sealed class VideoAdService
    : Component, IService, IInitializeableService, IGameSerializer, ILanguageConstraint, IPausingService, IConsentService
{
    private readonly LanguageEntryLanguageAsset notice = LanguageEntryLanguageAsset.Load();
    private SaveData savegame = new(ViewedAdPopup: false);
    /// <summary>
    /// Set once and not cleared again, so a second Initialize is ignored even after the first has
    /// finished.
    /// </summary>
    private bool initializing;

    public VideoAdService()
    {
        // Has to come first, as both handlers are built from its parts.
        Cinema = new(this);
        RewardedVideoAdHandler = new(Cinema.Rewarded, PreloadStrategy.AfterAd | PreloadStrategy.AfterFailedLoad);
        InterstitialAdHandler = new(Cinema.Interstitial, PreloadStrategy.None);
    }

    public Cinema Cinema { get; }
    public RewardedVideoAdHandler RewardedVideoAdHandler { get; }
    public InterstitialAdHandler InterstitialAdHandler { get; }
    public OneTimeEvent InitializedEvent { get; } = new();

    /// <summary>The one that is being prepared or shown.</summary>
    public Ad? CurrentAd { get; private set; }

    public bool IsShowingConsentPopup { get; private set; }

    /// <summary>Each request is refused.</summary>
    public bool AdsDisabled { get; set; }

    /// <summary>
    /// Asks the rewarded handler only; an interstitial that is loading doesn't count.
    /// </summary>
    public bool IsLoadingAd => RewardedVideoAdHandler.IsLoading;

    /// <summary>A video is loaded or on its way.</summary>
    public bool AdReady => IsLoadingAd || RewardedVideoAdHandler.IsLoaded;

    public bool IsShowingAd => CurrentAd is { IsShowing: true };
    public string GameId => Config.AppKey;

    public bool IsInitialized { get; private set; }
    public float Progress => IsInitialized ? 1 : 0;
    public string InitializeMessage => "ADS";
    public GameInitializingPriorities Priority => 0;
    public bool Serialized { get; set; }
    public bool DeSerialized { get; set; }
    /// <summary>
    /// Holds only while the video itself is showing, not while it loads or the notice is open.
    /// </summary>
    public bool SyntheticPause => IsShowingAd;
    public float SyntheticPauseLength => 180;
    public GroupIdentifier Group => GroupIdentifier.Ads;
    public SDKIdentifier Identifier => SDKIdentifier.IronSource;

    /// <summary>
    /// Looked up anew at each use, so the config data must be there by the time Initialize runs.
    /// </summary>
    private static VideoData Config => ServiceLocator.GetService<IConfigDataProvider>().ConfigData.Videos;

    /// <param name="onSuccess">It was watched to its end.</param>
    /// <param name="onFailure">It could not be loaded or shown. Nobody is called for one that the player declines or breaks off.</param>
    /// <returns>A video was started; it is the <see cref="CurrentAd"/> until it ends.</returns>
    public bool RequestVideoAd(Action onSuccess, Action? onFailure = null)
    {
        // The order matters: while an ad is current, Show isn't even called, and the refusal is
        // logged. A null from Show also gives false, and then neither callback is attached.
        if (!Check(CurrentAd is null, "Another ad is already being played") || RewardedVideoAdHandler.Show() is not { } ad) return false;

        ad.OnReward((_, _) => onSuccess()).OnFailed((_, _) => onFailure?.Invoke());
        return true;
    }

    public void PreloadAd() => RewardedVideoAdHandler.Preload();

    /// <summary>
    /// Stops at the first check that fails, so at most one warning is logged for a call.
    /// </summary>
    public bool CheckAdCanBeLoaded() => CheckInitialized() && Check(!AdsDisabled, "Ads are disabled");

    /// <summary>Takes an ad that a handler has just made, and starts it or asks first.</summary>
    public void TryShowAd(Ad ad)
    {
        ServiceLogger.Log(this, $"Prepare showing {ad}");
        // CurrentAd and the OnEnded handler are set before the ad starts, so that one which ends
        // at once is still cleared away.
        CurrentAd = ad;
        var pleaseWait = Template.Load("videos/PleaseWait").Create(Object);
        ad.OnEnded(ended =>
        {
            pleaseWait.Destroy();
            // Only the ad that ended is cleared; if another has become current meanwhile, it
            // stays.
            if (CurrentAd == ended) CurrentAd = null;
        });
        if (savegame.ViewedAdPopup) ad.Start();
        else ShowNotice(ad);
    }

    /// <param name="delay">In seconds, which also pass while the game is paused.</param>
    public void CallDelayed(Action? callback, float delay)
    {
        StartRoutine(Delayed());

        IEnumerator Delayed()
        {
            yield return Wait.RealSeconds(delay);
            callback?.Invoke();
        }
    }

    public void OnRegister()
    {
        RewardedVideoAdHandler.BindService(this);
        InterstitialAdHandler.BindService(this);
    }

    /// <summary>That is before the login: the player's id follows by <see cref="UpdateUserId"/>.</summary>
    public IEnumerator Initialize()
    {
        if (GameId == "") throw new ArgumentException("Game Id was not given");
        if (!Check(!initializing, "Ignoring duplicate initialization")) yield break;

        initializing = true;
        RewardedVideoAdHandler.Initialize();
        InterstitialAdHandler.Initialize();
        // Attached before the Cinema starts, so that its first events are logged too.
        if (Config.LogAllEvents)
        {
            RewardedVideoAdHandler.EventRewardedVideoAd += (placement, info) =>
                ServiceLogger.Log(this, $"Rewarded Video: EventRewardedVideoAd {info} {placement}");
            LogEvents(RewardedVideoAdHandler, "Rewarded Video");
            LogEvents(InterstitialAdHandler, "Interstitial");
        }
        InitializeCinema([RewardedVideoAdHandler.AdUnit, InterstitialAdHandler.AdUnit]);
    }

    public IEnumerator Deinitialize() => new NullEnumerator();

    public void UpdateUserId(string? userId) => Cinema.UserId = userId;

    public void OnConsentChanged()
    {
        // A change that comes before InitializeCinema needs no forwarding, because the consent is
        // read there.
        if (CheckInitialized()) Cinema.Consent = this.HasConsent;
    }

    public void GetValidLanguages(Action<IReadOnlyCollection<SystemLanguage>> onCompletion) => onCompletion([.. notice.SupportedLanguages]);

    public string Serialize() => JsonConvert.SerializeObject(savegame);

    public void Deserialize(string json)
    {
        ServiceLogger.Log(this, json);
        // A JSON null keeps the present savegame. If ViewedAdPopup is missing, it reads as false
        // and the notice is shown again.
        savegame = JsonConvert.DeserializeObject<SaveData>(json) ?? savegame;
    }

    public void OnAllDeserialized() => Serialized = true;

    protected override void OnCreate() => World.System<Lifecycle>().PauseChanged += OnPause;

    protected override void OnDestroy()
    {
        World.System<Lifecycle>().PauseChanged -= OnPause;
        RewardedVideoAdHandler.Dispose();
        InterstitialAdHandler.Dispose();
    }

    private void InitializeCinema(string[] adUnits)
    {
        (Cinema.Consent, Cinema.Failure) = (this.HasConsent, Config.Failure);
        Cinema.MetaData["do_not_sell"] = "false";
        Cinema.MetaData["is_deviceid_optout"] = "true";
        Cinema.MetaData["is_child_directed"] = "true";
        // Subscribed before Init, so a completion raised during that call isn't missed.
        // IsInitialized is set before the event is invoked, so its listeners already find the
        // service ready.
        Cinema.InitializationCompleted += () =>
        {
            IsInitialized = true;
            InitializedEvent.Invoke();
            ServiceLogger.Log(this, "Finished initialization");
        };
        ServiceLogger.Log(this, $"Sdk initialize ad units: {string.Join(", ", adUnits)}");
        Cinema.Init(adUnits);
    }

    /// <summary>
    /// Leaves the ad waiting until one of the two local functions is called. An entry without a
    /// font of its own takes that of the default language.
    /// </summary>
    private void ShowNotice(Ad ad)
    {
        // The player reads it among the game's texts.
        var entry = notice.Get(MarvetLanguageHelper.GetSystemLanguageForCode(ServiceLocator.GetService<ILocalization>().GetTextLanguage()));
        IsShowingConsentPopup = true;
        Template.Load("videos/VideoAdConsentPopup").Create(Object).Find<VideoAdConsentPopup>()!
            .Init(new(entry.Notification, entry.Hint, entry.Activate, entry.Font ?? notice.Default.Font, Accept, Decline));

        void Accept()
        {
            (savegame, Serialized, IsShowingConsentPopup) = (new(ViewedAdPopup: true), false, false);
            // The ad may have ended while the notice was open. The acceptance is kept all the
            // same, but that ad isn't started.
            if (CurrentAd == ad) ad.Start();
        }

        // Leaves the savegame alone, so the next ad brings up the notice again.
        void Decline()
        {
            IsShowingConsentPopup = false;
            ad.InvokeCanceled();
        }
    }

    private void LogEvents<T>(PreloadAdHandler<T> handler, string kind) where T : PreloadedVideoAd
    {
        handler.EventAdClosed += info => ServiceLogger.Log(this, $"{kind}: EventAdClosed {info}");
        handler.EventAdFailed += (info, error) => ServiceLogger.Log(this, $"{kind}: EventAdFailed {info} {error}");
        handler.EventAdOpened += info => ServiceLogger.Log(this, $"{kind}: EventAdOpened {info}");
        handler.EventAdReady += info => ServiceLogger.Log(this, $"{kind}: EventAdReady {info}");
        handler.EventAdLoadedChanged += (info, available) => ServiceLogger.Log(this, $"{kind}: EventAdLoadedChanged {info} {available}");
    }

    private void OnPause(bool paused) => Cinema.Paused = paused;

    private bool CheckInitialized() => Check(IsInitialized, "Service was not yet initialized");

    /// <summary>
    /// Hands the condition back and logs only when it fails, so it can stand inside a larger
    /// condition.
    /// </summary>
    private bool Check(bool passes, string otherwise)
    {
        if (!passes) ServiceLogger.Log(this, otherwise, ServiceLogger.LogTypes.Warning);
        return passes;
    }

    /// <summary>
    /// The property's name is the key in the saved JSON. Under another name, old savegames would
    /// count as not yet asked.
    /// </summary>
    private sealed record SaveData(bool ViewedAdPopup);
}
