/*
 * Runs the exchange with the publisher's servers and the web page. SetGameData, called directly or
 * on a UserDataReceivedMessage, stores who plays and fetches the catalogue; Open fetches it again
 * and then shows the page; Close hides the page and, unless an error came up, fetches once more.
 * FetchCatalogue first gets the endpoint if it has none, loads the stored lists, then hands the
 * answer to ReadCatalogue, which raises the events. The fields gameData, api, plugin and isOpened
 * also steer the code for installations.
 */
using System.Collections;
using System.Globalization;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Users;
using Marvet.Helper;
using Marvet.Languages;
using Marvet.Services.Core;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <inheritdoc cref="ICrossPromotion2Module"/>
public sealed partial class CrossPromotion2Module : Component, IModule, ICrossPromotion2Module
{
    private const double Patience = 30;
    private const string NoWebView = "No WebView available";

    private MessageSubscriptionToken? token;
    private APIEndpoint? api;
    private CrosspromotionGameData? gameData;
    /// <summary>
    /// Made at the first opening and from then on only hidden and shown, so its handlers are
    /// attached once.
    /// </summary>
    private IWebView? page;
    private WhatsMvtPlugin? plugin;
    /// <summary>
    /// isError stays set until Close, which skips its check and its fetch because of it.
    /// </summary>
    private bool isOpened, isError;

    public event Action? EventClose, EventOpen, EventInstallationAvailable, EventNewAppAvailable;
    public event Action<string>? EventError;
    public event Action<int>? EventInstallationRegistered;
    public event Action<CrossPromotionPage>? EventPageChanged;

    /// <summary>The catalogue has arrived, and says whether this game is to make others known.</summary>
    public event Action<bool>? EventIsCrosspromotionActive;

    public string Version => CrosspromotionConstants.Version;

    /// <summary>As the last catalogue said.</summary>
    public bool IsActive { get; private set; }

    /// <summary>This platform can show the page.</summary>
    public bool CanShowPages => World.System<WebViews>().Create is not null;

    /// <summary>Keeps pages and lists from being taken out of a cache.</summary>
    private string NoCache => string.Create(CultureInfo.InvariantCulture, $"&no-cache={World.Clock.UtcNow.ToLocalTime().Ticks}");

    public void SetGameData(long userId, int gameId, int currencySystem) =>
        SetGameData(userId.ToString(CultureInfo.InvariantCulture), gameId, currencySystem);

    public void SetGameData(string userId, int gameId, int currencySystem)
    {
        if (!CanShowPages)
        {
            OnError(NoWebView);
            return;
        }
        gameData = new(
            gameId, userId, currencySystem, MarvetLanguageHelper.GetSystemLanguageCode().ToLowerInvariant(), OsAndStoreHelper.OS,
            OsAndStoreHelper.AppStore.Name);
        StartRoutine(CheckAvailability());
    }

    /// <summary>
    /// The page is opened even if the fetch fails; OpenWebView itself turns down a missing
    /// gameData.
    /// </summary>
    public void Open() => StartRoutine(CheckAvailability(OpenWebView));

    public void Close()
    {
        Log.Info("Close Webview");
        page?.Visible = false;
        if (!isError)
        {
            CheckForNewInstallations();
            StartRoutine(FetchCatalogue());
        }
        isError = isOpened = false;
        EventClose?.Invoke();
    }

    public void OnError(string text)
    {
        Log.Info($"OnError {text}");
        isError = true;
        EventError?.Invoke(text);
    }

    public void OnRegister() { }

    public void OnGameInitialized() { }

    public void Dispose() { }

    protected override void OnCreate() => World.System<Lifecycle>().PauseChanged += OnPause;

    protected override void OnEnable() => token = ServiceLocator.GetService<IMessageBus>().Subscribe<UserDataReceivedMessage>(
        message => SetGameData(message.UserData.PaymentId, CrosspromotionConstants.Settings.GameId, 0));

    protected override void OnStart() => StartRoutine(CheckNowAndThen());

    protected override void OnDisable() => token?.Dispose();

    protected override void OnDestroy() => World.System<Lifecycle>().PauseChanged -= OnPause;

    private void OnPause(bool paused)
    {
        // A player who comes back from a shop may have installed something there.
        if (!paused) CheckForNewInstallations();
    }

    private IEnumerator CheckAvailability(Action? followUp = null)
    {
        yield return StartRoutine(FetchCatalogue());
        followUp?.Invoke();
    }

    private IEnumerator FetchCatalogue()
    {
        // The endpoint is kept once it has been read. After a failure api is still null, so the
        // next fetch tries again, and the error below comes on top of any reason that
        // FetchEndpoint gave.
        if (api is null) yield return StartRoutine(FetchEndpoint());
        if (api is null)
        {
            OnError("No API Endpoint available!");
            yield break;
        }
        // SetSeenApps compares with this list. Without loading it after a start, each game would
        // count as unseen, and saving would wipe the stored counts.
        LoadPlayerPrefsData();
        if (gameData is null)
        {
            OnError("No game data defined!");
            yield break;
        }
        // ToURLParameter begins with a question mark and NoCache with &, so they must stand in
        // this order.
        var call = Ask(api.Endpoint + gameData.ToURLParameter() + NoCache);
        yield return Wait.Until(() => call.Done);
        if (call.Error is not null || call.Text == "") OnError(call.Error ?? "");
        else ReadCatalogue(call.Text, gameData.GameId);
    }

    private IEnumerator FetchEndpoint()
    {
        var call = Ask(CrosspromotionConstants.EndpointAddress);
        yield return Wait.Until(() => call.Done);
        if (call.Error is { } error) OnError(error);
        else if (call.Text == "") OnError("API Endpoint is empty!");
        else
        {
            // An answer that parses but names no endpoint leaves api null and raises nothing
            // itself; FetchCatalogue then reports it.
            try { api = JsonConvert.DeserializeObject<APIEndpoint>(call.Text) is { Endpoint: { Length: > 0 } } read ? read : null; }
            catch (JsonException unreadable) { OnError(unreadable.Message); }
        }
    }

    private void ReadCatalogue(string text, int ownId)
    {
        List<App> catalogue;
        try { catalogue = WebList.Read<App>(text); }
        catch (JsonException error)
        {
            Log.Warning($"Unable to read json string '{{\"Data\":{text}}}' with exception '{error.Message}'.");
            SetActive(false);
            return;
        }
        // Looks for another game that is promoted and marked 0 for installed; this game's own
        // entry doesn't count.
        if (catalogue.Exists(app => app is { CrosspromotionActive: true, IsInstalled: 0 } && app.Id != ownId))
            EventInstallationAvailable?.Invoke();
        // Saves the lists before CheckForNewInstallations loads them again, or the games just
        // added would be lost.
        SetSeenApps(catalogue);
        CheckForNewInstallations();
        var active = catalogue.Find(app => app.Id == ownId) is { CrosspromotionActive: true };
        EventIsCrosspromotionActive?.Invoke(active);
        SetActive(active);
    }

    private void SetActive(bool active)
    {
        IsActive = active;
        if (!active) Log.Info("Crosspromotion is not active for this game!");
    }

    private void OpenWebView()
    {
        // A second opening while the page is shown does nothing and raises no error.
        if (gameData is null || isOpened) return;
        if (!CanShowPages)
        {
            OnError(NoWebView);
            return;
        }
        isOpened = true;
        var address = $"{CrosspromotionConstants.Website}/?crossPromoData={Uri.EscapeDataString(gameData.ToJsonString())}{NoCache}";
        Log.Info($"load {address}");
        page ??= CreatePage();
        page.Visible = true;
        page.Load(address);
        EventOpen?.Invoke();
        // CreatePage has set plugin by now, so at the first opening this is the first check that
        // can find anything.
        CheckForNewInstallations();
    }

    private IWebView CreatePage()
    {
        plugin = Object.Find<WhatsMvtPlugin>() ?? Object.Add<WhatsMvtPlugin>();
        // Create can't be null here, as OpenWebView has asked CanShowPages before.
        var made = World.System<WebViews>().Create!();
        made.Message += OnWebViewMessage;
        made.Failed += OnError;
        return made;
    }

    /// <summary>
    /// Each request of this class goes through here, with the same user agent and an answer limit
    /// of 4 MiB (4,194,304 bytes).
    /// </summary>
    private HttpCall Ask(string address) => World.System<Http>().Send(new(address)
    {
        Headers = { ["User-Agent"] = CrosspromotionConstants.UserAgent }, Patience = Patience, LongestAnswer = WebList.LongestAnswer,
    });
}
