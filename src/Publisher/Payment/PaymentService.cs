using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Marvet.Await;
using Marvet.Payment.Caching;
using Marvet.Services.Core;
using Marvet.Services.Loading;
using Marvet.Services.PlayerData;
using Marvet.Services.Savegame;
using Newtonsoft.Json;

namespace Marvet.Payment;

/// <summary>
/// Sells packages for real money, one at a time. What the store has been paid for is noted at once and told to the payment server until
/// that has heard of it, also after the next start. The goods come from the game's server, never from here.
/// </summary>
public abstract partial class PaymentService : ModuleService<PaymentModule>, IInitializeableService, IGameSerializer
{
    /// <summary>Seconds until something is tried again, each time twice as many.</summary>
    private const float ShortestDelay = 30, LongestDelay = 600;

    private readonly HashSet<string> triedCodes = [];
    private SaveData kept = new();
    private AwaitableRoutine? loading;
    private Routine? opening;

    /// <summary>For whom the store is open, or opens.</summary>
    private string? customer;

    private bool open;

    /// <summary>The payment server has answered to a code, or can't be reached.</summary>
    public event Action<BonusCodeResponse>? EventBonusCodesDone;

    /// <summary>Which lists this build asks for.</summary>
    public string PackagePlatform { get; set; } = "local";

    /// <inheritdoc cref="PackagePlatform"/>
    public string SalePlatform { get; set; } = "local";

    /// <summary>The payment server. None before it is known.</summary>
    public virtual string? MainUrl => null;

    /// <summary>Something can be bought.</summary>
    public bool IsAvailable => open && CurrentCustomer == customer;

    public IReadOnlyList<PaymentEvent> Events => Module.Events;

    public bool IsInitialized { get; private set; }
    public float Progress => IsInitialized ? 1 : 0;
    public string InitializeMessage => "";
    public GameInitializingPriorities Priority => (GameInitializingPriorities)(-1);
    public bool DeSerialized { get; set; }

    /// <summary>It is little, so it is written each time.</summary>
    public bool Serialized { get => false; set { } }

    private static string? CurrentCustomer => PlayerDataUtility.TryGetData<PaymentId>(out var player) ? player.Id : null;

    private PaymentServer Server => new(MainUrl!);

    /// <returns>None if nobody sells it.</returns>
    public PaymentPackage? GetPackage(string identifier) =>
        Module.Packages.Concat(Module.SpecialPackages).FirstOrDefault(package => package.Identifier == identifier);

    public void Register(IPurchaseListener listener) => Module.Listeners.Register(listener);

    public void Unregister(IPurchaseListener listener) => Module.Listeners.Unregister(listener);

    /// <summary>Nobody is logged in yet, and the game doesn't wait for a shop: the store opens later, in <see cref="Open"/>.</summary>
    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }

    public void OnEverythingInitialized() => Open();

    public string Serialize() => JsonConvert.SerializeObject(kept);

    public void Deserialize(string json) => kept = JsonConvert.DeserializeObject<SaveData>(json) ?? new();

    /// <summary>Sends a bonus code; the answer comes by <see cref="EventBonusCodesDone"/>.</summary>
    /// <returns>False for one that was tried already, which isn't sent again.</returns>
    public bool ValidateCode(string code)
    {
        if (code == "" || !triedCodes.Add(code)) return false;
        // The code itself is worth something, and stays out of the log.
        Note("Sending code");
        if (MainUrl is null || CurrentCustomer is not { } player) Fail();
        else Server.SendCode(player, code).Await(Tell, _ => Fail());
        return true;

        void Fail() => Tell(new() { Message = Translate("bonuscodes_connection_failed"), ErrorCode = BonusCodeResponse.TryLater });

        void Tell(BonusCodeResponse answer)
        {
            if (answer.ErrorCode == BonusCodeResponse.TryLater) triedCodes.Remove(code);
            EventBonusCodesDone?.Invoke(answer);
        }
    }

    protected abstract IStoreAdapter CreateStore();

    /// <summary>The store has opened.</summary>
    protected virtual void OnReady() { }

    /// <summary>The store hasn't opened. It will be tried again.</summary>
    protected virtual void OnInitializationFailed(string message) { }

    /// <summary>What a text's key says to the player.</summary>
    protected virtual string Translate(string key) => key;

    protected override void PreRegisterModule()
    {
        var file = $"payment_{PackagePlatform}_{SalePlatform}";
        (Module.Cache, Module.Store) = (new(Path.Combine(World.System<Folders>().Cache, file)), CreateStore());
    }

    protected override void OnRegisterService() => World.System<Lifecycle>().Quitting += Module.Cache.Dispose;

    protected override void OnUnRegisterService() => World.System<Lifecycle>().Quitting -= Module.Cache.Dispose;

    protected override void OnAllServicesRegistered() { }

    /// <summary>Opens the store as soon as somebody plays. Call it whenever that may have changed.</summary>
    protected void Open()
    {
        if (MainUrl is null || CurrentCustomer is not { } player) return;
        if (player != customer)
        {
            Close();
            triedCodes.Clear();
            customer = player;
            opening = StartRoutine(Opening());
        }
        else if (open)
        {
            // The player may have chosen another language.
            WritePrices();
            Settle();
        }
    }

    private static void Note(string text) => Log.Info($"[{nameof(PaymentService)}] {text}");

    private void Close()
    {
        loading?.TryCancel();
        StopRoutine(opening);
        StopRoutine(settling);
        (open, running) = (false, null);
    }

    private IEnumerator Opening()
    {
        for (var delay = ShortestDelay;; delay = Math.Min(2 * delay, LongestDelay))
        {
            loading = this.StartAwaitableRoutine(Load());
            yield return loading.AsYield();
            if (Succeeds(loading, out var failure)) break;
            OnInitializationFailed(failure);
            yield return Wait.Seconds(delay);
        }
        open = true;
        Note("The store is open.");
        OnReady();
        Settle();
    }

    private IEnumerator Load()
    {
        var version = Server.GetCacheHash().AsYield();
        yield return version;
        // Without an answer, what is known serves.
        if (Succeeds(version, out var hash, out _) && hash != kept.LastHash)
        {
            Module.Cache.Clear();
            kept.LastHash = hash;
        }

        var events = new PaymentEventInitialization(Module.Cache, SalePlatform).Initialize(Server);
        var packages = new PaymentPackageInitialization(Module.Cache, PackagePlatform).Initialize(Server);
        var special = new SpecialPackageInitialization(Module.Cache, PackagePlatform).Initialize(Server);
        var all = Awaitable.All(events, packages, special);
        yield return all.AsYield();
        all.GetAwaiter().GetResult();
        (Module.Events, Module.Packages, Module.SpecialPackages) =
            (events.GetAwaiter().GetResult(), packages.GetAwaiter().GetResult(), special.GetAwaiter().GetResult());

        var store = Module.Store.Initialize([.. Module.Packages, .. Module.SpecialPackages]);
        yield return store.AsYield();
        store.GetAwaiter().GetResult();
        WritePrices();
    }

    private void WritePrices()
    {
        foreach (var package in Module.Packages.Concat(Module.SpecialPackages))
            if (Module.Store.GetPriceString(package) is { } price) package.PriceString = price;
    }

    private static bool Succeeds(IAwaitable work, out string failure)
    {
        failure = "";
        try { work.GetAwaiter().GetResult(); }
        catch (Exception error)
        {
            failure = error.Message;
            return false;
        }
        return true;
    }

    private static bool Succeeds<T>(AwaitYield<T> work, [NotNullWhen(true)] out T? result, out string failure) where T : class
    {
        (result, failure) = (null, "");
        try { result = work.GetResult(); }
        catch (Exception error) { failure = error.Message; }
        return result is not null;
    }

    private sealed class SaveData
    {
        /// <summary>Of the packages that are in the cache.</summary>
        public string LastHash { get; set; } = "";

        public List<UnconfirmedPurchase> Unconfirmed { get; set; } = [];
    }
}
