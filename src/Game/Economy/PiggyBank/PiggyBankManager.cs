/*
 * Runs the player's piggy bank: money collected from stores fills it until it expires, and a
 * purchase under way keeps it open beyond that. Its state lies in bank, which the user data and
 * Reset replace as a whole, so a reference to the old object goes stale. Changes are announced by
 * messages, and the store reports on purchases through the listener methods.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.PiggyBank;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Windows;
using Marvet.Payment;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <inheritdoc cref="IPiggyBankManager"/>
public sealed class PiggyBankManager(IMessageBus messageBus) : InitializableService(messageBus), IPiggyBankManager, IPurchaseListener
{
    private const int SecondsADay = 24 * 60 * 60;

    private VOPiggyBank bank = new();
    /// <summary>
    /// What IsActive was at the last tick, so that the end is announced once and not at every tick.
    /// </summary>
    private bool wasActive;

    /// <summary>The player can still pay for it.</summary>
    public bool IsActive => bank.OnHold || IsFilling;

    /// <summary>Coins that it has collected.</summary>
    public int Amount => bank.Amount;

    public EpochTime End => bank.ExpireTime;

    /// <summary>What the store sells it as.</summary>
    public ZazPaymentPackage? Package => Store.GetPackagesByCategory(PaymentItemCategory.piggybank).FirstOrDefault();

    private static VevAravivaZazozed Store => PublisherServices.GetService<VevAravivaZazozed>();

    private Navigate MainWindow => new(this, typeof(PiggyBankWindow));

    /// <summary>
    /// A hold doesn't count here: a bank that is being paid after its time is still active but
    /// collects no more coins.
    /// </summary>
    private bool IsFilling => bank.ExpireTime > EpochTime.NOW();

    public void Activate()
    {
        // Clears the coins and any hold of the bank before, so that the new one starts empty.
        Reset();
        bank.ExpireTime = EpochTime.NOW();
        bank.ExpireTime.Add(Const.Get(Savings.Seconds));
        // Set here already, so that an end before the next tick would still be noticed.
        wasActive = true;
        Bus.Publish(new PiggyBankActivatedMessage(this));
        ServiceLocator.GetService<IUIManager>().AddToQueue(new EnqueuedNavigate(MainWindow, Bus));
    }

    public void Reset()
    {
        // Ends now and not at time 0, because GetDaysSinceExpiry takes 0 for a player who never
        // had a bank.
        bank = new() { ExpireTime = EpochTime.NOW() };
        Bus.Publish(new PiggyBankChangedMessage(this));
    }

    public int GetCurrentReward() => Savings.DiamondsFor(bank.Amount, (int)Const.Get(Savings.Percent));

    /// <summary>
    /// Part days are cut off: 100,000 seconds after the end are 1 day, as a day has 86,400.
    /// </summary>
    public int GetDaysSinceExpiry() => bank.ExpireTime.ToLong() == 0 ? 0 : (int)((EpochTime.NOW() - bank.ExpireTime) / SecondsADay);

    public void ShowMainWindow() => Bus.Publish(MainWindow);

    /// <summary>
    /// The hold lasts until the purchase fails or is cancelled. Success and completion don't lift
    /// it; it then goes with the bank object, when Reset or the user data brings another.
    /// </summary>
    void IPurchaseListener.OnPurchaseInitiated(Purchase purchase) => Hold(purchase, true);
    void IPurchaseListener.OnPurchaseSuccess(Purchase purchase) { }

    void IPurchaseListener.OnPurchaseFailed(Purchase purchase)
    {
        // A second click doesn't end the first purchase.
        if (purchase.Error?.Code != PaymentErrorCode.AlreadyRunning) Hold(purchase, false);
    }

    void IPurchaseListener.OnPurchaseCanceled(Purchase purchase) => Hold(purchase, false);
    void IPurchaseListener.OnPurchaseCompleted(Purchase purchase) { }

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => bank = message.UserData.PiggyBank ?? new()));
        AddSubscribtionForCleanup(Bus.Subscribe<StatisticChangedMessage>(Fill));
        AddSubscribtionForCleanup(Bus.Subscribe<SimTickMessage>(_ =>
        {
            // Time runs out without any event of its own, so each tick compares with the last one.
            if (wasActive && !IsActive) Bus.Publish(new PiggyBankChangedMessage(this));
            wasActive = IsActive;
        }));
        // From here on the store's callbacks reach Hold; DeInitializeSelf has to take the
        // registration back.
        Store.Register(this);
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => Store.Unregister(this);

    private void Fill(StatisticChangedMessage message)
    {
        if (message.Stat != StatisticTypes.TYPE_MONEY_COLLECTED_FROM_STORE || !IsFilling) return;
        // The message carries totals, so the gain is their difference: from 1,200 to 1,500 it
        // passes on 300, together with the most that the bank may hold.
        bank.Amount = Savings.Fill(bank.Amount, (int)(message.NewValue - message.OldValue), (int)Const.Get(Savings.Most));
        Bus.Publish(new PiggyBankChangedMessage(this));
    }

    private void Hold(Purchase purchase, bool hold)
    {
        // The store reports purchases of other packages too, and those mustn't keep the piggy bank
        // open.
        if (purchase.Package?.Identifier == Package?.PackageId) bank.OnHold = hold;
    }
}
