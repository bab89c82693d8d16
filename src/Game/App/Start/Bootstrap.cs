/*
 * Brings the game up in a chain of callbacks and then drives it frame by frame. OnCreate makes and
 * registers the services; OnStart subscribes to messages and calls Begin. From there the way leads
 * through the resource config, if caching is on, to the version check, the manifests and the
 * services' initialization, then to the publisher's loading and to login. The services and
 * subscriptions outlive a run, and a restart repeats the chain from Begin only. Fields such as
 * userLoggedIn and autoSaveEnabled therefore carry over from one run to the next.
 */
using System.Collections;
using System.Xml;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Cache;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Login;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Integrations.Analytics;
using Halvorn.Fennic.Integrations.Attribution;
using Halvorn.Fennic.Integrations.Consent;
using Halvorn.Fennic.Integrations.CrossPromotion.WebPage;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Loading;
using Halvorn.Fennic.Rendering.Materials;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using Marvet.Services.Core;
using Marvet.Services.Interruption;
using Marvet.Services.Languages;
using Marvet.Services.Loading;
using Marvet.Services.Savegame;
using Marvet.Services.TimeCycles;
using Container = Halvorn.Core.Service.ServiceManager;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.App.Start;

/// <summary>
/// Starts the game: settings, services, version check, static data, the publisher's services, login. Afterwards it keeps the services
/// going frame by frame, and starts afresh after an error.
/// </summary>
public partial class Bootstrap : Component, ICoroutineStarter, IConfigDataProvider
{
    private const int SmallMemory = 1024, LoadingFrameRate = 240;

    private readonly ErrorLogDispatcher errorLogDispatcher = new();
    private readonly Container serviceLocator = new();
    private ServiceConfig config = null!;
    /// <summary>
    /// Null until RegisterResourceLoaders has run, while HandleLog may be called earlier and has to
    /// allow for that.
    /// </summary>
    private WWWResourceLoader? downloads;
    private IMessageBus eventBus = null!;
    private IUpdater updater = null!;
    private UtilService utilService = null!;
    private Lifecycle lifecycle = null!;
    private SceneObject? loadingScreenOverlay;
    /// <summary>
    /// The end of a run lowers allInitialized but not userLoggedIn, by which MarvetCoreInitialized
    /// knows that a ReLogin may do. While allInitialized is down, PauseGame does not pause and
    /// FollowClock asks for no restart.
    /// </summary>
    private bool userLoggedIn, allInitialized;
    /// <summary>
    /// The publisher's own setting for automatic saving, null until OnAllInitialized has read it
    /// for the first time.
    /// </summary>
    private bool? autoSaveEnabled;
    private float deltaTimeTimer;

    public static string GameVersion => Product.Version;

    /// <summary>The versions of the packs, by platform.</summary>
    public static IReadOnlyDictionary<string, string> crcFileVersion { get; private set; } = new Dictionary<string, string>();

    /// <summary>Where packs and pictures are downloaded from.</summary>
    public static string ServerIp { get; private set; } = "";

    /// <summary>Goes without the story that new players see first.</summary>
    public static bool PreventIntro { get; set; }

    /// <summary>The game goes on while the player looks at something else.</summary>
    public static bool DisablePause { get; set; }

    /// <summary>Takes the place of "{server}" in the settings.</summary>
    public string ServerAddress { get; set; } = "";

    /// <summary>Takes the place of "{tester}": there are tools for testers.</summary>
    public bool Tester { get; set; }

    /// <summary>Takes the place of "{login}": testers are asked who they are.</summary>
    public bool AsksWhoPlays { get; set; }

    public AssetConfig AssetConfig { get; set; } = AssetConfig.Editor;

    /// <summary>Why there is no game.</summary>
    public GameStartException? Failure { get; private set; }

    public ServiceConfig Config => config;
    public ConfigData ConfigData => config.Config;

    /// <summary>Asks testers who they are.</summary>
    public static void ShowDeveloperLogin() => ServiceLocator.GetService<IMessageBus>().Show(new ShowPopupMessage(
        typeof(Bootstrap), typeof(DeveloperLoginNotification), null,
        new StandardNotificationData(false) { AdditionalFlags = PopupFlag.LoadingScreen, MayUseCloseButton = false }));

    /// <summary>For a host that knows who plays: its id counts in place of the device's.</summary>
    public void OnPortalLoginInitiated(string uuid) => EncodingUtils.OverrideIdentifier = uuid;

    public Routine StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);

    protected override void OnCreate()
    {
        // Hooked up before Create, so that what is logged while the services are made reaches the
        // dispatcher too.
        Log.Received += HandleLog;
        lifecycle = World.System<Lifecycle>();
        // An exception does not get through to the engine from here. It is kept in Failure, where
        // a host can read why there is no game.
        try { Create(); }
        catch (Exception error)
        {
            Failure = new(error);
            // The others on it would look for services in vain.
            Object.Destroy();
        }
    }

    protected override void OnStart()
    {
        // Connected here and not in OnCreate, because these handlers use eventBus and
        // serviceLocator, which Create has to fill first.
        lifecycle.FocusChanged += OnFocus;
        lifecycle.PauseChanged += OnPause;
        lifecycle.Quitting += OnBeforeUnload;
        // A machine with exactly 1024 still counts as small. On larger ones OnLowMemory is not
        // connected at all.
        if (World.System<Machine>().Memory <= SmallMemory) lifecycle.LowMemory += OnLowMemory;

        // These subscriptions belong here and not in Begin, which runs again after each restart
        // and would add every handler once more.
        eventBus.Subscribe<UserLoggedInMessage>(_ => userLoggedIn = true);
        eventBus.Subscribe<TerminateGameMessage>(OnTerminateGame);
        eventBus.Subscribe<AllInitializedMessage>(_ => OnAllInitialized());
        eventBus.Subscribe<ServerTimeOutMessage>(OnServerTimeOut);
        eventBus.Subscribe<GameVersionValidatedMessage>(OnGameVersionValidated);
        utilService = serviceLocator.GetService<UtilService>();
        // With caching on, this handler is what carries the start on to the version check.
        utilService.getResourceConfig.OnComplete += OnResourceConfig;
        utilService.getResourceConfig.OnError += static _ => Log.Warning("Error loading config");
        FirebaseTrackingManager.Init(eventBus);
        Begin();
        eventBus.Publish(new ShowLoadingScreenMessage("", this));
    }

    protected override void OnUpdate(float seconds)
    {
        deltaTimeTimer += seconds;
        // The timer goes back to zero and keeps no remainder: with frames of 0.4 seconds the time
        // is updated after 1.2 seconds.
        if (deltaTimeTimer >= 1)
        {
            EpochTime.UpdateNow();
            deltaTimeTimer = 0;
        }
        // Comes before the look at error, so that a restart it asks for can be dealt with in the
        // same frame if the bus delivers at once.
        FollowClock();
        // First, since the run may have ended because a service fails in each frame.
        if (error) DeInitialize();
        updater.Update(seconds);
    }

    protected override void OnFixedStep(float seconds) => updater.FixedStep(seconds);

    protected override void OnDestroy()
    {
        // Log.Received does not belong to this object, so it would go on calling HandleLog and
        // keep the object in memory if the handler stayed.
        Log.Received -= HandleLog;
        ServiceLocator.Close();
    }

    /// <summary>
    /// Called at the start of Create, before any settings are read or services registered, so an
    /// override cannot rely on either.
    /// </summary>
    protected virtual ServiceConfig CreateServiceConfig() => new();

    /// <summary>Makes all services. None of them does anything yet.</summary>
    protected virtual void Create()
    {
        config = CreateServiceConfig();
        // Without settings there is no start: the exception ends Create, and OnCreate turns it
        // into Failure.
        var settings = BuiltIn.Text("config") ?? throw new FileNotFoundException("The file \"config\" is missing.");
        // The placeholders are filled in the raw text, before it is parsed, so ServerAddress has
        // to be written as XML allows. A bool becomes "True" or "False", which bool.TryParse reads
        // in any case.
        settings = settings.Replace("{server}", ServerAddress).Replace("{tester}", $"{Tester}").Replace("{login}", $"{AsksWhoPlays}");
        // A mistake in the XML is reported with its line, for instance "config(12): ...", and the
        // first exception is kept inside.
        try { config.LoadConfig(settings); }
        catch (XmlException error) { throw new FormatException($"config({error.LineNumber}): {error.Message}", error); }
        // Set before the services are configured and loaded, so that code reached from there can
        // already use the static locator.
        ServiceLocator.Instance = serviceLocator;
        config.ConfigureServiceLocator(serviceLocator);
        ServerIp = ConfigData.Cdn.BaseURL ?? "";
        RegisterPublisherServices();
        // Has to be hooked up before LoadServices, or OnActivated would miss the services
        // activated there, and they would get no settings or updater.
        serviceLocator.Activated += OnActivated;
        serviceLocator.RegisterInstance<IWebMessageSender>("WebMessageQueue", Object.Find<UniWebMessageSender>());
        // This object serves as routine starter and as source of the settings, so services can ask
        // for the two interfaces without knowing Bootstrap.
        serviceLocator.RegisterInstance<ICoroutineStarter>(null, this);
        serviceLocator.RegisterInstance<IConfigDataProvider>(null, this);
        config.RegisterManifestLoaders(serviceLocator);
        // The listeners are told between the last registration and the loading, when they can
        // count on everything above being registered.
        foreach (var listener in PublisherServices.GetServices<IServiceLocatorListener>()) listener.OnAllFennicServicesRegistered();
        serviceLocator.LoadServices();
        (eventBus, updater) = (serviceLocator.GetService<IMessageBus>(), serviceLocator.GetService<IUpdater>());
        // Possible only after LoadServices. Until here the dispatcher has to do without this
        // logger, though HandleLog is already connected.
        errorLogDispatcher.Logger = serviceLocator.GetService<ErrorLogger>();
        RegisterResourceLoaders();
        // Needs a debug section in the settings: without one Debug is null, the pattern does not
        // match, and there is no view.
        if (ConfigData.Debug is { TesterVersion: true }) Object.Add<DebugView>();
    }

    /// <summary>Says where resources come from, and who makes something of them.</summary>
    private void RegisterResourceLoaders()
    {
        // The loaders are looked up on this same object, so whoever builds it has to add them
        // before Create runs.
        downloads = Object.Find<WWWResourceLoader>()!;
        var manifests = serviceLocator.GetService<IManifestLoader>();
        // Configured before it is handed on. The same loader serves the manifests as
        // "assetBundles" and the resources as "cdn".
        downloads.Configure(config, AssetConfig);
        manifests.AddLoader("assetBundles", downloads);

        var resources = serviceLocator.GetService<IResourceManager>();
        resources.AddResourceLoader("resources", Object.Find<ResourcesResourceLoader>()!);
        resources.AddResourceLoader("allresources", Object.Find<AllResourcesResourceLoader>()!);
        resources.AddResourceLoader("cdn", downloads);
        resources.AddResourceLoader("recipes", new SoundLoader(this));
        resources.AddResourceTypeHandler("sound", new SoundResourceTypeHandler(serviceLocator.GetService<SoundRepository>()));
        // The registered manifest loader has to implement IResourceTypeHandler as well; with one
        // that does not, the cast throws and the start fails.
        resources.AddResourceTypeHandler("manifest", (IResourceTypeHandler)manifests);
        resources.AddResourceTypeHandler("prefab", new PackTypeHandler<Template>(serviceLocator.GetService<PrefabRepository>()));
        resources.AddResourceTypeHandler("sprite_atlas", new PackTypeHandler<Sprite>(serviceLocator.GetService<SpriteAtlasRepository>()));
        resources.AddResourceTypeHandler("material", new PackTypeHandler<Material>(serviceLocator.GetService<MaterialRepository>()));
        // Models go into the same PrefabRepository as the "prefab" type above, so both kinds share
        // one store.
        resources.AddResourceTypeHandler("model", new ModelTypeHandler(serviceLocator.GetService<PrefabRepository>()));
        resources.AddResourceTypeHandler("animations", serviceLocator.GetService<AnimationRepository>());
        resources.AddResourceTypeHandler("texture", new TextureTypeHandler(serviceLocator.GetService<TextureRepository>()));
    }

    private static void RegisterPublisherServices()
    {
        PublisherServices.Register<InterruptionService>();
        PublisherServices.Register<LoadingService>();
        PublisherServices.Register<LanguageService>();
        PublisherServices.Register<SerializationService>();
        PublisherServices.Register<TimeCycleService>();
        PublisherServices.Register<MarvetCoreUserDataBridge>();
        PublisherServices.Register<MobileNotificationService>();
        PublisherServices.Register<PushNotificationNotifier>();
        PublisherServices.Register<SDKConsentService>();
        PublisherServices.Register<ZodUrovurOrodera>();
        PublisherServices.Register<AdConsentService>();
        PublisherServices.Register<AnalyticsSdkConsentService>();
        PublisherServices.Register<EngineAnalyticsConsentService>();
        PublisherServices.Register<GooglePlayGamesSDKConsentService>();
        PublisherServices.Register<VideoAdService>();
        PublisherServices.Register<VevAravivaZazozed>();
        PublisherServices.Register<ZazUserAccountDeletionService>();
        // Comes after the last Register, so a new service belongs above this line to be covered by
        // it.
        PublisherServices.OnRegisteredAll();
        ModuleManager.RegisterModule<CrossPromotion2Module>();
    }

    /// <summary>Gives each service what it asks for by what it is.</summary>
    private void OnActivated(object service)
    {
        (service as IConfigurable)?.Configure(config);
        (service as IUpdatable)?.SetUpdater(serviceLocator.GetService<IUpdater>());
        // Only noted down here; the work is done when OnGameVersionValidated calls InitializeAll.
        // The checks do not exclude each other, so a service with several of these interfaces is
        // served for each.
        if (service is IInitializable initializable) serviceLocator.GetService<IInitializer>().RegisterInitializable(initializable, 0);
        if (service is ITemplateRequester requester) serviceLocator.GetService<ITemplateManager>().RegisterTemplateProvider(requester);
    }

    /// <summary>Where each run begins, the first as well as those after a restart.</summary>
    private void Begin()
    {
        // Loading takes many frames, but nothing in them. The service that loads last brings back the usual pace.
        World.System<Pace>().FrameRate = LoadingFrameRate;
        // The comparison with true also covers a missing cache: if Instance is null the version is
        // checked at once. Otherwise the check waits for OnResourceConfig.
        if (DBCache.Instance?.CachingEnabled() == true) utilService.GetResourceConfig();
        else ValidateVersion();
    }

    private void OnResourceConfig(GetResourceConfigData data)
    {
        crcFileVersion = data.CrcVersions;
        // Without a cache this assigns nothing, and the start goes on all the same.
        DBCache.Instance?.CacheHandler.CacheVersionKey = data.LastRecacheDate;
        ValidateVersion();
    }

    private void ValidateVersion() => serviceLocator.GetService<ILoginManager>().ValidateVersion(GameVersion);

    private void OnGameVersionValidated(GameVersionValidatedMessage message)
    {
        // Only an explicit refusal stops the start. A message without a response passes like a
        // valid one.
        if (message.Response is { Valid: false } refusal)
        {
            eventBus.Show(new ShowPopupMessage(
                this, typeof(InvalidGameVersionNotification), [new(Loca.Get("alert_button_ok"), _ => lifecycle.Quit())],
                new ErrorNotificationData { Title = refusal.Title, Content = refusal.Content }));
            // Ends the chain: no manifests are loaded and nothing is initialized, and the popup's
            // button quits the game.
            return;
        }
        var manifests = serviceLocator.GetService<IManifestLoader>();
        // Prepend puts "manifest_all" before those from the folder. All of them are handed over
        // before the message goes out and InitializeAll begins.
        foreach (var manifest in BuiltIn.In("manifests").Prepend("manifest_all")) manifests.LoadManifest(BuiltIn.Text(manifest)!);
        eventBus.Publish(new ManifestAllLoadedMessage(this));
        serviceLocator.GetService<IInitializer>().InitializeAll();
    }

    /// <summary>
    /// The game's services are ready; now come the publisher's. Nothing is saved before all of them have read what they had.
    /// </summary>
    private void OnAllInitialized()
    {
        var loading = PublisherServices.GetService<LoadingService>();
        // That of a run which has ended in the midst of it may still go on.
        loading.StopLoading();
        // Taken off before it is put on, so that there is one handler however many runs there have
        // been. Without this, the second run would call MarvetCoreInitialized twice and log in
        // twice. Taking off a handler that is not there does nothing.
        loading.EventEverythingInitialized -= MarvetCoreInitialized;
        loading.EventEverythingInitialized += MarvetCoreInitialized;
        var savegame = PublisherServices.GetService<SerializationService>();
        // Read only once. If a run ends during loading, AutoSaving is still false from the line
        // below, and a second reading would take that for the setting. With true read in the first
        // run, true is restored in each later one.
        autoSaveEnabled ??= savegame.AutoSaving;
        savegame.AutoSaving = false;
        loading.InitializeLocation(false);
    }

    private void MarvetCoreInitialized()
    {
        allInitialized = true;
        PublisherServices.GetService<SerializationService>().AutoSaving = autoSaveEnabled ?? true;
        var login = serviceLocator.GetService<ILoginManager>();
        // Testers are asked only at the first start, not after a restart. ReLogin needs both an
        // earlier login and a finished preload; if either is missing, the full login runs, marked
        // as manual when it follows a restart.
        if (!attemptingRestart && ConfigData.Debug is { ShowLogin: true }) ShowDeveloperLogin();
        else if (userLoggedIn && serviceLocator.GetService<IResourceManager>().IsPreloadDone) login.ReLogin();
        else login.Login(null, manually: attemptingRestart);
        // Lowered last, because the choice above still reads it.
        attemptingRestart = false;
    }

    private void OnServerTimeOut(ServerTimeOutMessage message)
    {
        serviceLocator.GetService<ParkSimulator>().SimTickPaused = !message.ConnectionEstablished;
        // Several timeouts in a row make only one overlay, since a new one is created only while
        // the field is null.
        if (!message.ConnectionEstablished) loadingScreenOverlay ??= Template.Load("scenes/connection-lost").Create(Object);
        else if (loadingScreenOverlay is not null)
        {
            loadingScreenOverlay.Destroy();
            // Without this the next lost connection would find the old overlay in the field and
            // show none.
            loadingScreenOverlay = null;
        }
    }

    private void HandleLog(LogEntry entry)
    {
        errorLogDispatcher.OnApplicationErrorReceived(entry.Text, entry.Trace, entry.Type, userLoggedIn, out var terminates);
        // The packs are unloaded only if the dispatcher judges that the entry ends the run. The
        // loader is still null if the entry comes from early in Create.
        if (terminates) downloads?.UnloadLoadedAssetBundles();
    }
}
