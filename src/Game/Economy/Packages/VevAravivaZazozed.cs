/*
 * Keeps the list of packages that this player can buy and ties the payment service to the rest of
 * the game. The list is rebuilt when the payment configuration or the user data arrives; in
 * between, temporary packages are added and removed singly. A completed purchase or an accepted
 * bonus code only asks for a refresh; the goods are booked later by FetchPaymentCommand, which
 * reports paid ones to OnReceived. OnAllFennicServicesRegistered has to run before the rest, as it
 * sets the services that the other methods use.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Ui.Windows;
using Marvet.Payment;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>The game's payment service: it knows which packages this player can buy, and leads him to them.</summary>
public sealed class VevAravivaZazozed : PaymentService, IServiceLocatorListener, IPaymentLog, IPurchaseListener
{
    private readonly List<ZazPaymentPackage> packages = [];
    private IMessageBus bus = null!;
    private IPaymentConfigService config = null!;
    private IGameConstants constants = null!;
    private ErrorLogger errors = null!;
    private GetUserResponse user = new();
    /// <summary>
    /// Shared by errors and extended logs, so that the numbers show the order across both.
    /// </summary>
    private int logNumber;

    public override string? MainUrl => config?.MainUrl;

    /// <summary>
    /// Built on first access and then kept, so that access has to come after config is set;
    /// otherwise the manager would hold on to null.
    /// </summary>
    public FirstPaymentItemManager FirstPaymentItemManager => field ??= new(config);

    /// <summary>Why nothing can be bought.</summary>
    public StoreInitializationError? Error { get; private set; }

    void IServiceLocatorListener.OnAllFennicServicesRegistered()
    {
        bus = ServiceLocator.GetService<IMessageBus>();
        config = ServiceLocator.GetService<IPaymentConfigService>();
        constants = ServiceLocator.GetService<IGameConstants>();
        errors = ServiceLocator.GetService<ErrorLogger>();
        // Configuration and user data may come in either order: each arrival rebuilds the list
        // from what is known of both.
        config.ConfigReceived += ListPackages;
        bus.Subscribe<UserDataReceivedMessage>(message =>
        {
            user = message.UserData;
            ListPackages();
            // Comes after the rebuild, so that this user's packages are in place when the store
            // opens.
            Open();
        });
        bus.Subscribe<SendPushNotificationMessage>(_ => FirstPaymentItemManager.Remind());
        bus.Subscribe<DeInitializeApplicationMessage>(_ => LeaveStore());
        ServiceLocator.GetService<IPaymentManager>().Shops.Register(CurrencyShop.Premium, OpenPaymentWindow);
        Register(this);
        EventBonusCodesDone += answer =>
        {
            if (answer.Result) FetchGoods();
        };
    }

    public IEnumerable<ZazPaymentPackage> GetPackagesByCategory(PaymentItemCategory category) =>
        packages.Where(package => package.Category == category);

    /// <param name="packageId">The store's name for it.</param>
    public ZazPaymentPackage? GetPackageById(string packageId) => packages.Find(package => package.PackageId == packageId);

    /// <param name="id">The game's name for it.</param>
    public void AddTemporaryPackage(string id)
    {
        // A package that is listed already stays as it is, and no message goes out.
        if (packages.Exists(package => package.Id == id)) return;
        if (config.Packages.FirstOrDefault(package => package.Id == id) is { } template)
        {
            Add(template);
            // Add appends to the list, so the last entry is the new package.
            bus.Publish(new TemporaryPaymentPackagesChangedMessage(this, packages[^1]));
        }
        else Log.Warning($"There is no package \"{id}\".");
    }

    /// <param name="packageId">The store's name for it.</param>
    public void RemoveTemporaryPackage(string packageId)
    {
        packages.RemoveAll(package => package.PackageId == packageId);
        // Sent even if no package matched.
        bus.Publish(new TemporaryPaymentPackagesChangedMessage(this));
    }

    public void OpenPaymentWindow() =>
        bus.Publish(new Navigate(this, typeof(PremiumShopWindow), mode: WindowMode.ShowOverlay | WindowMode.ShowBalance));

    public void OpenSeasonPassPaymentWindow(SeasonPassType tier) =>
        bus.Publish(new Navigate(this, typeof(BuySeasonPassWindow), windowAction: new BuySeasonPassWindowAction(tier)));

    /// <summary>The player has taken what he has bought.</summary>
    public void OnReceived(string packageId)
    {
        ServiceLocator.GetService<IUserManager>().User.HasPayedPremium = true;
        // A package that is no longer listed only misses this step; the player is still marked as
        // paying and the message still goes out.
        GetPackageById(packageId)?.OnBought();
        bus.Publish(new TemporaryPaymentPackagesChangedMessage(this));
    }

    public void ThrowPaymentError(string message)
    {
        // Looks for the name of an enum value in the text, whatever its case: a message with
        // "nopackages" gives NoPackages. If no name fits, the result is the enum's zero value, so
        // Error is set either way.
        Error = Enum.GetValues<StoreInitializationError>()
            .FirstOrDefault(reason => message.Contains($"{reason}", StringComparison.OrdinalIgnoreCase));
        errors.LogPaymentError($"Escaped {Error} Payment Error ({++logNumber}): {message}");
    }

    public void ShowPaymentLog(string log)
    {
        // Until the constants have come the setting can't be known, so everything is logged;
        // afterwards it decides.
        if (constants.constantsReceived && !constants.GetBool("show_extended_payment_logs")) return;
        errors.LogPaymentLog($"Extended Log ({++logNumber}): {log}");
    }

    void IPurchaseListener.OnPurchaseInitiated(Purchase purchase) { }
    void IPurchaseListener.OnPurchaseSuccess(Purchase purchase) { }
    void IPurchaseListener.OnPurchaseFailed(Purchase purchase) { }
    void IPurchaseListener.OnPurchaseCanceled(Purchase purchase) { }

    void IPurchaseListener.OnPurchaseCompleted(Purchase purchase) => FetchGoods();

    protected override IStoreAdapter CreateStore() => new DebugStore(id => GetPackageById(id)?.Name ?? id);

    protected override string Translate(string key) => Loca.Get(key);

    protected override void OnInitializationFailed(string message) => ThrowPaymentError(message);

    /// <summary>The server has them, and the next refresh brings them: now rather than in a minute.</summary>
    private void FetchGoods() => bus.Publish(new GameResumedMessage(this));

    /// <summary>
    /// Starts from nothing each time. A temporary package comes back only if the user data lists it
    /// as unlocked, even if AddTemporaryPackage had added it before.
    /// </summary>
    private void ListPackages()
    {
        packages.Clear();
        foreach (var package in config.Packages)
            if (!package.Temporary) Add(package);
        foreach (var package in user.UnlockedPaymentPackages) Add(package);
    }

    /// <summary>
    /// Earlier purchases are looked up by the id that the store really sells: with PackageId "a"
    /// and ReplacementPackageId "b", the entry "b" counts, and without an entry null is passed. The
    /// price goes in as a function, so it is looked up when asked for and not fixed here.
    /// </summary>
    private void Add(VOPaymentPackage package) =>
        packages.Add(new(package, user.BoughtPaymentPackages.GetValueOrDefault(package.SoldId), id => GetPackage(id)?.PriceString));
}
