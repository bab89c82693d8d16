/*
 * Holds the balances in memory and sends each price to the validator registered for its type. The
 * validators call back into it: the balance one reads and changes the balances here, and the
 * composite one returns each part to be sent on to its own validator. The user record replaces the
 * balances as a whole; after that they change in UpdateBalance, which also announces the change.
 * Gains can wait as pending credits, which are booked at the latest when the game pauses, the park
 * switches or the application shuts down.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Keeps the player's balances, and says what can be paid.</summary>
public sealed class PaymentManager : InitializableService, IPaymentManager, IBalanceProvider, ITemplateRequester
{
    private const string FriendPointsCap = "friend_points_cap";

    private readonly IGameConstants constants;
    private readonly Dictionary<PriceType, IPriceValidator> validators = [];
    private readonly List<PendingCredit> credits = [];
    private Dictionary<Currency, long> balance = [];
    private Dictionary<string, IPrice> options = [];

    public PaymentManager(IMessageBus messageBus, IGameConstants constants, IStatistics statistics, IProductManager products)
        : base(messageBus)
    {
        this.constants = constants;
        RegisterPriceValidator(PriceType.Balance, new BalancePaymentValidator(this, statistics, Shops));
        RegisterPriceValidator(PriceType.Product, new ProductPaymentValidator(products));
        RegisterPriceValidator(PriceType.Composite, new CompositePaymentValidator(this));
        // Both the check and the window are left to the moment of use, so the unlock service isn't
        // needed while this one is built, and the button follows the current state of the feature.
        Shops.Register(
            CurrencyShop.Bank, () => Bus.Publish(new Navigate(this, typeof(BankWindow))),
            static () => ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.Bank));
        // Others add to the balances when they read the same record, so this comes first.
        Bus.Subscribe<UserDataReceivedMessage>(message => Read(message.UserData.Balance));
        Bus.Subscribe<GamePausedMessage>(_ => ApplyCredits());
        Bus.Subscribe<ParkSwitchStartedMessage>(_ => ApplyCredits());
        Bus.Subscribe<DeInitializeApplicationMessage>(_ => ApplyCredits());
    }

    public override int PriorityNum => 7;
    public CurrencyShops Shops { get; } = new();

    /// <summary>
    /// Each answer replaces the whole set of options. Ids have to be unique, or ToDictionary
    /// throws.
    /// </summary>
    public ITemplateRequest GetRequest() => new TemplateRequest<List<VOBuyOption>>(
        (set, _) => options = set.ToDictionary(static option => option.Id, static option => option.Price), "Payment", "getBuyOptions");

    public long GetBalance(Currency currency) => balance.GetValueOrDefault(currency);

    public void UpdateBalance(BalanceChange change)
    {
        // Sorting by currency keeps the messages in the same order however the change was filled.
        foreach (var (currency, amount) in change.Where(static entry => entry.Value != 0).OrderBy(static entry => entry.Key))
        {
            var from = GetBalance(currency);
            // The new balance is stored before the message goes out, so a listener reads the same
            // value as in the message. With several currencies, the later ones still have their
            // old balance at that point.
            var to = balance[currency] = Balances.Change(from, amount, CapOf(currency));
            if (to != from) Bus.Publish(new CurrencyChangedMessage(this, currency, from, to));
        }
        // Sent once, after the last currency, even if no balance has moved; listeners that need
        // the whole picture see it complete here.
        Bus.Publish(new BalanceChanged(this));
    }

    /// <summary>
    /// The balance stays as it is until the credit is applied and comes back through Book. Until
    /// then the list keeps it, so that ApplyCredits can find it.
    /// </summary>
    public PendingCredit Credit(BalanceChange change)
    {
        var credit = new PendingCredit(Book, change);
        credits.Add(credit);
        return credit;
    }

    /// <summary>
    /// A PriceAmount is unwrapped and its count multiplied in: 3 pieces asked for twice are checked
    /// as 6 of the inner price. Paying, refunding and the alert do the same, so they all mean the
    /// same sum.
    /// </summary>
    public PaymentFailure HasSufficientBalance(IBasePrice price, long amount = 1) => price is PriceAmount several
        ? HasSufficientBalance(several.Price, several.Count * amount)
        : ValidatorOf(price).HasSufficientBalance(price, amount);

    /// <summary>
    /// Here the total is needed, not the inner price: with a balance of 100, a bundle of 3 at 10
    /// can be bought 3 times, not 10.
    /// </summary>
    public long GetMaxPossibleBuyAmount(IBasePrice price) =>
        ValidatorOf(price).GetMaxPossibleBuyAmount(price is PriceAmount several ? several.Total : price);

    public void PayPrice(IBasePrice price, long amount = 1)
    {
        if (price is PriceAmount several) PayPrice(several.Price, several.Count * amount);
        else ValidatorOf(price).Pay(price, amount);
    }

    public void RefundPrice(IBasePrice price, long amount = 1)
    {
        if (price is PriceAmount several) RefundPrice(several.Price, several.Count * amount);
        else ValidatorOf(price).Refund(price, amount);
    }

    public ShowPopupMessage ShowInsufficientAlert(IBasePrice price, long amount, PaymentFailure failure) => price is PriceAmount several
        ? ShowInsufficientAlert(several.Price, several.Count * amount, failure)
        : ValidatorOf(price).ShowInsufficientAlert(price, amount, failure);

    public bool ExecuteRequest(BasePaymentRequest request)
    {
        request.Execute();
        return request.Executed;
    }

    /// <summary>
    /// Throws for an unknown id, and so for any id before the options have arrived.
    /// </summary>
    public IPrice GetBuyOption(string id) => options.GetValueOrDefault(id) ?? throw new MissingTemplateException($"Unknown BuyOption {id}");

    /// <summary>
    /// One validator for each type. The constructor takes Balance, Product and Composite, so
    /// registering one of these again throws.
    /// </summary>
    public void RegisterPriceValidator(PriceType type, IPriceValidator validator)
    {
        if (!validators.TryAdd(type, validator))
            throw new InvalidOperationException($"Tried to register second price validator for price type: {type}");
    }

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() { }

    /// <summary>The player's record counts, and nothing has been gained by it.</summary>
    private void Read(Dictionary<string, long> amounts)
    {
        // Starting empty makes a currency that is missing from the record count as 0. Names that
        // aren't a Currency are skipped, and no CurrencyChangedMessage is sent, so loading doesn't
        // look like a gain.
        balance = [];
        foreach (var (name, amount) in amounts)
            if (Enum.TryParse<Currency>(name, ignoreCase: true, out var currency)) balance[currency] = amount;
        Bus.Publish(new BalanceChanged(this));
    }

    /// <summary>0 for none. The last credits of a run are booked when the constants are gone.</summary>
    private long CapOf(Currency currency) =>
        currency == Currency.Friend_point && constants.HasNumber(FriendPointsCap) ? (long)constants.GetNumber(FriendPointsCap) : 0;

    private void ApplyCredits()
    {
        // Goes through a copy, because Book removes credits from the list, which would break a
        // loop over the list itself.
        foreach (var credit in credits.ToArray()) credit.Apply();
    }

    private void Book(PendingCredit credit)
    {
        // Removed before the balances change, so a listener that sets off ApplyCredits meanwhile
        // doesn't find this credit again.
        credits.Remove(credit);
        UpdateBalance(credit.Change);
    }

    private IPriceValidator ValidatorOf(IBasePrice price) => validators.GetValueOrDefault(price.Type)
        ?? throw new InvalidOperationException($"no price validator for price type: {price.Type}");
}
