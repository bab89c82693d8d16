using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Users;
using Marvet.Payment;
using Marvet.Services.Core;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>The game's part of the payment service: which packages this player can buy.</summary>
public sealed class VevAravivaZazozed : IService, IServiceLocatorListener, IPaymentLog
{
    private readonly List<ZazPaymentPackage> packages = [];
    private IMessageBus bus = null!;
    private IPaymentConfigService config = null!;
    private IGameConstants constants = null!;
    private ErrorLogger errors = null!;
    private GetUserResponse user = new();
    private int logNumber;

    public string? MainUrl => config?.MainUrl;

    public FirstPaymentItemManager FirstPaymentItemManager => field ??= new(config);

    /// <summary>Why nothing can be bought.</summary>
    public StoreInitializationError? Error { get; private set; }

    void IServiceLocatorListener.OnAllFennicServicesRegistered()
    {
        bus = ServiceLocator.GetService<IMessageBus>();
        config = ServiceLocator.GetService<IPaymentConfigService>();
        constants = ServiceLocator.GetService<IGameConstants>();
        errors = ServiceLocator.GetService<ErrorLogger>();
        config.ConfigReceived += ListPackages;
        bus.Subscribe<UserDataReceivedMessage>(message =>
        {
            user = message.UserData;
            ListPackages();
        });
    }

    public IEnumerable<ZazPaymentPackage> GetPackagesByCategory(PaymentItemCategory category) =>
        packages.Where(package => package.Category == category);

    /// <param name="packageId">The store's name for it.</param>
    public ZazPaymentPackage? GetPackageById(string packageId) => packages.Find(package => package.PackageId == packageId);

    /// <param name="id">The game's name for it.</param>
    public void AddTemporaryPackage(string id)
    {
        if (packages.Exists(package => package.Id == id)) return;
        if (config.Packages.FirstOrDefault(package => package.Id == id) is { } template)
        {
            Add(template);
            bus.Publish(new TemporaryPaymentPackagesChangedMessage(this, packages[^1]));
        }
        else Log.Warning($"There is no package \"{id}\".");
    }

    /// <param name="packageId">The store's name for it.</param>
    public void RemoveTemporaryPackage(string packageId)
    {
        packages.RemoveAll(package => package.PackageId == packageId);
        bus.Publish(new TemporaryPaymentPackagesChangedMessage(this));
    }

    public void ThrowPaymentError(string message)
    {
        Error = Enum.GetValues<StoreInitializationError>()
            .FirstOrDefault(reason => message.Contains($"{reason}", StringComparison.OrdinalIgnoreCase));
        errors.LogPaymentError($"Escaped {Error} Payment Error ({++logNumber}): {message}");
    }

    public void ShowPaymentLog(string log)
    {
        if (constants.constantsReceived && !constants.GetBool("show_extended_payment_logs")) return;
        errors.LogPaymentLog($"Extended Log ({++logNumber}): {log}");
    }

    private void ListPackages()
    {
        packages.Clear();
        foreach (var package in config.Packages)
            if (!package.Temporary) Add(package);
        foreach (var package in user.UnlockedPaymentPackages) Add(package);
    }

    private void Add(VOPaymentPackage package) =>
        packages.Add(new(package, user.BoughtPaymentPackages.GetValueOrDefault(package.PackageId)?.Amount ?? 0));
}
