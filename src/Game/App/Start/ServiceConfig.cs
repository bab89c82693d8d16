/*
 * Binds the game's services to the names by which they are asked for, hands sections of the
 * manifests to the services that read them, and keeps the settings read from a text.
 * ConfigureServiceLocator has to run before RegisterManifestLoaders, which looks up in the
 * container what the first has registered. The settings stand apart from both: LoadConfig parses
 * the text without the container and fills the one node tree that serves Config and the lookups by
 * path. Both container methods are virtual, so a derived class can add entries of its own and call
 * the base.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.Agents.Purchases;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Agents.Visitors.Desires;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.BonusCodes;
using Halvorn.Fennic.Economy.LoginRewards;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.PersonalizedOffers;
using Halvorn.Fennic.Economy.PiggyBank;
using Halvorn.Fennic.Economy.Promos;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Economy.RewardCalendar;
using Halvorn.Fennic.Economy.SpecialOffers;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Collections;
using Halvorn.Fennic.Features.Crafting.Consumables;
using Halvorn.Fennic.Features.Crafting.Milling;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures.Fences;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Fuel;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Features.Waste;
using Halvorn.Fennic.Games.ShellGame;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Integrations;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Integrations.Rating;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Motion.Database;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Achievements.Platform;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.SeasonPass.Quiz;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Triggers;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Factories;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Materials;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.OverviewMap;
using Halvorn.Fennic.Ui.Popups.Backend;
using Halvorn.Fennic.Ui.Popups.Previews;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.App.Start;

/// <summary>Knows which services the game consists of, and the settings that come with it.</summary>
public class ServiceConfig : IServiceLocatorConfig, IConfig
{
    /// <summary>
    /// Null until LoadConfig has run. Till then HasValue answers false, and GetValue and GetNode
    /// give null instead of throwing. A second LoadConfig replaces the whole tree, so a node taken
    /// from the earlier one no longer stands for the settings in force.
    /// </summary>
    private IGraphSerializer? graph;

    /// <summary>
    /// Unlike the lookups by path, this has no gentle answer before LoadConfig: it is null in spite
    /// of its type, and the compiler gives no warning. Whoever reads a setting through it must come
    /// after that call.
    /// </summary>
    public ConfigData Config { get; private set; } = null!;

    /// <summary>In the order in which they are created, unless another one needs them earlier.</summary>
    public virtual void ConfigureServiceLocator(ServiceManager container)
    {
        // The first type is the name under which a service is asked for, the second the class
        // created for it. Where both are the same class, as with TemplateService, callers ask for
        // the class itself, and changing the first type breaks their lookups. Moving a line can
        // also move the moment of creation, which matters to a service that does work or asks for
        // others in its constructor.
        container.RegisterSingleton<IInitializer, ApplicationInitializer>();
        container.RegisterSingleton<IUpdater, ApplicationUpdater>();
        container.RegisterSingleton<IJsonConverter, ClientJsonConverter>();
        container.RegisterSingleton<IInstanceManager, InstanceManager>();
        container.RegisterSingleton<IAllParksManager, AllParksManager>();
        container.RegisterSingleton<IBatchService, BatchService>();
        container.RegisterSingleton<IBatchManager, BatchManager>();
        container.RegisterSingleton<TemplateService, TemplateService>();
        // Shows how the order gives way to need: TemplateManager takes the message bus in its
        // constructor, but IMessageBus is listed three lines further down. The bus therefore has
        // to exist before its own turn, at the latest when this manager is built.
        container.RegisterSingleton<ITemplateManager, TemplateManager>();
        container.RegisterSingleton<IRemoteServices, RemoteServices>();
        // The only entry here that is registered per request and not as a singleton. Nothing
        // should be stored in it for another caller to find, since that caller is not meant to get
        // the same object.
        container.RegisterPerRequest<UtilService, UtilService>();
        // Has to stay a singleton. TemplateManager gets the bus through its constructor, while
        // TemplateRequest asks the ServiceLocator for it; both must reach the same subscribers.
        // With two buses, a message published on one would pass by those who subscribed on the
        // other.
        container.RegisterSingleton<IMessageBus, MessageBus>();
        container.RegisterSingleton<IGameConstants, GameConstants>();
        container.RegisterSingleton<IResourceManager, ResourceManager>();
        container.RegisterSingleton<IManifestLoader, ManifestLoader>();
        // LoadConfig creates this same class by itself and doesn't ask the container. Registering
        // another factory here therefore changes what the services get, but not how the settings
        // are read.
        container.RegisterSingleton<IGraphSerializerFactory, XmlGraphSerializerFactory>();
        container.RegisterSingleton<TextureRepository, TextureRepository>();
        container.RegisterSingleton<SoundRepository, SoundRepository>();
        container.RegisterSingleton<PrefabRepository, PrefabRepository>();
        container.RegisterSingleton<MaterialRepository, MaterialRepository>();
        container.RegisterSingleton<AnimationRepository, AnimationRepository>();
        container.RegisterSingleton<SpriteAtlasRepository, SpriteAtlasRepository>();
        container.RegisterSingleton<AtlasLoader, AtlasLoader>();
        container.RegisterSingleton<ImageLoader, ImageLoader>();
        container.RegisterSingleton<ILoginManager, LoginManager>();
        container.RegisterSingleton<IUserManager, UserManager>();
        container.RegisterSingleton<IUnlockManager, UnlockManager>();
        container.RegisterSingleton<IUserLevelProvider, UserLevelProvider>();
        container.RegisterSingleton<UserService, UserService>();
        container.RegisterSingleton<HealthStatsService, HealthStatsService>();
        container.RegisterSingleton<ParkService, ParkService>();
        container.RegisterSingleton<IPaymentManager, PaymentManager>();
        // An alias leads to the object behind the other name and creates none of its own.
        // FetchSupportRewardCommand books its premium amount through IBalanceProvider, and that
        // must be the balance which IPaymentManager holds. A RegisterSingleton with PaymentManager
        // in this place would make a second manager, and a gift of 50 would be added to a balance
        // that the users of IPaymentManager don't see.
        container.RegisterAlias<IBalanceProvider, IPaymentManager>();
        container.RegisterSingleton<IPaymentConfigService, PaymentConfigService>();
        container.RegisterSingleton<ReceivedPayments, ReceivedPayments>();
        container.RegisterSingleton<SupportManager, SupportManager>();
        container.RegisterSingleton<IBonusCodeManager, BonusCodeManager>();
        container.RegisterSingleton<ISpecialOffersManager, SpecialOffersManager>();
        container.RegisterSingleton<PersonalizedOfferManager, PersonalizedOfferManager>();
        container.RegisterSingleton<IPiggyBankManager, PiggyBankManager>();
        container.RegisterSingleton<IRewardCalendarManager, RewardCalendarManager>();
        container.RegisterSingleton<LoginRewardManager, LoginRewardManager>();
        container.RegisterSingleton<IPromoManager, PromoManager>();
        container.RegisterSingleton<IRatingManager, RatingManager>();
        container.RegisterSingleton<IPushNotificationsManager, PushNotificationsManager>();
        container.RegisterSingleton<IInputManager, InputManager>();
        container.RegisterSingleton<ParkSimulator, ParkSimulator>();
        container.RegisterSingleton<IStatistics, Statistics>();
        container.RegisterSingleton<ISystemlog, Systemlog>();
        container.RegisterSingleton<IEventManager, EventManager>();
        container.RegisterSingleton<ITriggerManager, TriggerManager>();
        container.RegisterSingleton<ITaskManager, TaskManager>();
        container.RegisterSingleton<IZazLevelManager, ZazLevelManager>();
        container.RegisterSingleton<IAchievementManager, AchievementManager>();
        container.RegisterSingleton<IPlatformGameService, LocalGameService>();
        container.RegisterSingleton<IMobilePlatformManager, GooglePlayGamesManager>();
        container.RegisterSingleton<IPremiumAccountBonusManager, PremiumAccountBonusManager>();
        container.RegisterSingleton<IPremiumAccountManager, PremiumAccountManager>();
        // Whoever asks for IStampExchange gets the premium account manager itself, so one state
        // lies behind both names. A class that replaces PremiumAccountManager has to implement
        // this interface too.
        container.RegisterAlias<IStampExchange, IPremiumAccountManager>();
        container.RegisterSingleton<ISeasonPassManager, SeasonPassManager>();
        container.RegisterSingleton<IQuizManager, QuizManager>();
        container.RegisterSingleton<IEmployeeManager, EmployeeManager>();
        container.RegisterSingleton<IFactoryManager, FactoryManager>();
        // With the next line this gives the factory manager three names for one object. What is
        // done through one of the interfaces shows through the other two, and a replacement for
        // FactoryManager must implement all three.
        container.RegisterAlias<IInitializableFactoryManager, IFactoryManager>();
        container.RegisterAlias<IGameObjectDefinitionRepositoryManager, IFactoryManager>();
        container.RegisterSingleton<ISoundManager, SoundManager>();
        container.RegisterSingleton<IMusicManager, MusicManager>();
        container.RegisterSingleton<ISettingsManager, SettingsManager>();
        container.RegisterSingleton<IUIManager, UIManager>();
        container.RegisterSingleton<IBackendNotificationManager, BackendNotificationManager>();
        container.RegisterSingleton<IPopupPreviewManager, PopupPreviewManager>();
        container.RegisterSingleton<INewsManager, NewsManager>();
        container.RegisterSingleton<NewsPopups, NewsPopups>();
        container.RegisterSingleton<IDialogueManager, DialogueManager>();
        container.RegisterSingleton<IHintsManager, HintsManager>();
        container.RegisterSingleton<ITipManager, TipManager>();
        container.RegisterSingleton<ErrorLogger, ErrorLogger>();
        container.RegisterSingleton<ErrorLoggerService, ErrorLoggerService>();
        container.RegisterSingleton<IGameObjectPool, GameObjectPool>();
        container.RegisterSingleton<IEnclosureGroundManager, EnclosureGroundManager>();
        container.RegisterSingleton<FenceDefinitionsRepository, FenceDefinitionsRepository>();
        container.RegisterSingleton<ScatterObjectDefinitionsRepository, ScatterObjectDefinitionsRepository>();
        container.RegisterSingleton<IProductManager, ProductManager>();
        container.RegisterSingleton<ProductService, ProductService>();
        container.RegisterSingleton<IProductCollectionManager, ProductCollectionManager>();
        container.RegisterSingleton<IShopManager, ShopManager>();
        container.RegisterSingleton<ProductShopInfoHandler, ProductShopInfoHandler>();
        container.RegisterSingleton<IRehabShopService, RehabShopService>();
        container.RegisterSingleton<IBreedingManager, BreedingManager>();
        container.RegisterSingleton<IProductConverterManager, ProductConverterManager>();
        container.RegisterSingleton<ICraftingManager, CraftingManager>();
        container.RegisterSingleton<IConsumablesManager, ConsumablesManager>();
        container.RegisterSingleton<IBoosterManager, BoosterManager>();
        container.RegisterSingleton<IShellgameManager, ShellgameManager>();
        container.RegisterSingleton<IExtensionManager, ExtensionManager>();
        container.RegisterSingleton<FuelShop, FuelShop>();
        container.RegisterSingleton<ITerrainManager, TerrainManager>();
        container.RegisterSingleton<GroundMaterialRepository, GroundMaterialRepository>();
        container.RegisterSingleton<IConstructionManager, ConstructionManager>();
        container.RegisterSingleton<IPopularityManager, PopularityManager>();
        container.RegisterSingleton<IVisitorManager, VisitorManager>();
        container.RegisterSingleton<VisitorVoices, VisitorVoices>();
        container.RegisterSingleton<Ambience, Ambience>();
        container.RegisterSingleton<IVisitorDesireManager, VisitorDesireManager>();
        container.RegisterSingleton<IVisitorPurchaseManager, VisitorPurchaseManager>();
        container.RegisterSingleton<IWasteManager, WasteManager>();
        container.RegisterSingleton<ITicketOfficeManager, TicketOfficeManager>();
        container.RegisterSingleton<INPCManager, NPCManager>();
        container.RegisterSingleton<NPCService, NPCService>();
        container.RegisterSingleton<ITreasureChestManager, TreasureChestManager>();
        container.RegisterSingleton<IAnimationEntityDatabase, AnimationEntityDatabase>();
        container.RegisterSingleton<IStageManager, StageManager>();
        container.RegisterSingleton<ILocalization, Localization>();
        container.RegisterSingleton<PlayerCommandLineParams, PlayerCommandLineParams>();
        container.RegisterSingleton<IAdsManager, AdManager>();
        container.RegisterSingleton<IOverviewMapManager, OverviewMapManager>();
        container.RegisterSingleton<IAvatarManager, AvatarManager>();
        container.RegisterSingleton<NewsletterService, NewsletterService>();
        container.RegisterSingleton<FriendsService, FriendsService>();
        container.RegisterSingleton<IFriendsManager, FriendsManager>();
    }

    /// <summary>Says who reads which section of the manifests.</summary>
    public virtual void RegisterManifestLoaders(ServiceManager container)
    {
        // Each lookup in this method relies on a registration made in ConfigureServiceLocator, so
        // an entry removed there has to be removed here as well. The loader must know its readers
        // before it reads a manifest, or it has nobody to give a section to.
        var manifests = container.GetService<IManifestLoader>();
        // The cast is needed because the service is asked for by an interface that the compiler
        // doesn't know as an IGraphLoader. It is checked only at run time: if another class is
        // registered for such an interface and doesn't implement IGraphLoader too, this method
        // throws an InvalidCastException.
        manifests.AddLoader("resources", (IGraphLoader)container.GetService<IResourceManager>());
        // The game objects go to the manager of all parks and not to the factory manager, although
        // the latter also answers to the name IGameObjectDefinitionRepositoryManager.
        manifests.AddLoader("gameobjects", (IGraphLoader)container.GetService<IAllParksManager>());
        // No cast here, since the repository is asked for by its class and the compiler can check
        // that it is an IGraphLoader. The same holds for the other repositories below and for the
        // AtlasLoader.
        manifests.AddLoader("fenceparts", container.GetService<FenceDefinitionsRepository>());
        manifests.AddLoader("terrains", (IGraphLoader)container.GetService<ITerrainManager>());
        // The names of the sections are keys and follow no common spelling: this one has a capital
        // inside, the next an underscore, the one after neither. They have to agree with the
        // manifests, so none can be made uniform on this side alone.
        manifests.AddLoader("enclosureGrounds", (IGraphLoader)container.GetService<IEnclosureGroundManager>());
        manifests.AddLoader("ground_materials", container.GetService<GroundMaterialRepository>());
        manifests.AddLoader("scatterobjects", container.GetService<ScatterObjectDefinitionsRepository>());
        manifests.AddLoader("animations", container.GetService<AnimationRepository>());
        // The AtlasLoader is a singleton, so this line and the next register one object for two
        // sections. It must be able to take the second without dropping what it has kept of the
        // first.
        manifests.AddLoader("sprite_atlases", container.GetService<AtlasLoader>());
        manifests.AddLoader("icons", container.GetService<AtlasLoader>());
        manifests.AddLoader("boosters", (IGraphLoader)container.GetService<IBoosterManager>());
        manifests.AddLoader("avatars", (IGraphLoader)container.GetService<IAvatarManager>());
        manifests.AddLoader("sounds", (IGraphLoader)container.GetService<ISoundManager>());
    }

    /// <summary>Reads the settings. What the text lacks has a usual value.</summary>
    public void LoadConfig(string text)
    {
        // Making the factory here lets the settings be read before any service is registered. The
        // tree is assigned as soon as the text is parsed; if parsing throws, the earlier tree and
        // Config both stay.
        graph = new XmlGraphSerializerFactory().CreateSerializer("config", text);
        // The first one of a name counts.
        graph.CreateChildNode("maxRetries").Text = "3";
        // The usual values go in after the text has been parsed, so they stand behind its own
        // nodes. If the text says 45 for timeout, the tree holds 45 and then 20, and a lookup
        // gives 45; if it says nothing, 20 is the first and only one. Added before, they would win
        // over the text.
        graph.CreateChildNode("timeout").Text = "20";
        graph.CreateChildNode("maxTimeout").Text = "30";
        // Must come last, because ConfigData is given the tree and would miss a usual value that
        // it reads before the value has been added.
        Config = new(graph);
    }

    /// <summary>
    /// Asks only whether the node is there, so a setting with an empty text counts too. For
    /// maxRetries, timeout and maxTimeout it is true after LoadConfig whatever the text holds, and
    /// so can't tell whether the text itself named them.
    /// </summary>
    public bool HasValue(string path) => GetNode(path) is not null;

    /// <summary>
    /// Null when the node is missing or LoadConfig hasn't run. Numbers come as text, such as "3"
    /// for maxRetries, and the caller has to parse them.
    /// </summary>
    public string? GetValue(string path) => GetNode(path)?.Text;

    /// <summary>
    /// HasValue and GetValue both go through here, so a change in how a path is resolved changes
    /// all three.
    /// </summary>
    public IGraphSerializer? GetNode(string path) => graph?.GetChildNode(path);
}
