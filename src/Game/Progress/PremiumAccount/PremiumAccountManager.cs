/*
 * Holds the player's premium account and its templates, and is the way in for windows, commands
 * and other services that deal with it. The account record comes with the user data and replaces
 * the one held here; the templates come by request and are handed to the level and bonus managers
 * in InitializeSelf. From then on each simulation tick checks whether the account has ended or
 * lapsed, and backend messages bring the new day and new quests. An extension changes the term
 * first and then plans the notifications anew from it.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;
using Halvorn.Fennic.Progress.PremiumAccount.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Quests;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Windows;
using Newtonsoft.Json.Linq;
using Task = Halvorn.Fennic.Progress.Tasks.Task;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <inheritdoc cref="IPremiumAccountManager"/>
public sealed partial class PremiumAccountManager
    : InitializableService, IPremiumAccountManager, IPremiumStanding, ITemplateRequester, IProductTemplateExtender
{
    /// <summary>The game constant that says how many seconds lie between two quests.</summary>
    private const string QuestCooldown = "premium_account_task_cooldown";

    private readonly ITaskManager tasks;
    private readonly IUnlockManager unlocks;
    private readonly IBalanceProvider balances;
    private readonly IProductManager products;
    private readonly IPremiumAccountBonusManager bonuses;
    private readonly PremiumAccountLevelManager levels;
    private readonly PremiumDailyBonusManager dailyBonus;
    /// <summary>
    /// Empty until the template request is answered, so readers find a set without entries rather
    /// than null.
    /// </summary>
    private GetPremiumAccountTemplatesResponse templates = new();
    /// <summary>
    /// TakeOver swaps the whole object when user data arrives. Don't keep a reference to it
    /// elsewhere; ask for it again.
    /// </summary>
    private VOPremiumAccount account = new();

    /// <summary>The window that waits to offer him what he can still extend.</summary>
    private EnqueuedNavigate? lastChance;

    public PremiumAccountManager(
        IMessageBus messageBus, ITaskManager tasks, IUnlockManager unlocks, IBalanceProvider balances,
        IProductManager products, IPremiumAccountBonusManager bonuses, ISystemlog systemlog) : base(messageBus)
    {
        (this.tasks, this.unlocks, this.balances) = (tasks, unlocks, balances);
        (this.products, this.bonuses) = (products, bonuses);
        // The level and daily bonus managers get a function instead of the account itself. With
        // the object they would go on working with the empty account made here after TakeOver has
        // replaced it.
        levels = new(messageBus, systemlog, () => account);
        dailyBonus = new(messageBus, bonuses, () => account);
        products.RegisterProductInfoHandler(this);
        // The balances have been read from the same record by now.
        Bus.Subscribe<UserDataReceivedMessage>(message => TakeOver(message.UserData.PremiumAccount));
    }

    public bool IsFeatureUnlocked => unlocks.IsFeatureUnlocked(UnlockableFeature.PremiumAccount);

    public bool IsAccountEnabled => account.Term.IsRunning(Now);

    int IPremiumStanding.CurrentLevel => account.CurrentLevel;

    private static long Now => EpochTime.NOW().ToLong();
    private static IUIManager UiManager => ServiceLocator.GetService<IUIManager>();

    public ITemplateRequest GetRequest() => new TemplateRequest<GetPremiumAccountTemplatesResponse>(
        (set, _) => templates = set, "premiumAccount", "getPremiumAccountTemplates");

    /// <summary>
    /// Only products whose raw data has an object under premium_info become vouchers. A missing
    /// key, a JSON null or a plain value gives no extension.
    /// </summary>
    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw) =>
        raw["premium_info"] is JObject ? new PremiumVoucher(this) : null;

    public IPremiumAccount GetPremiumAccount() => account;

    public IPremiumAccountLevelManager GetLevelManager() => levels;

    public IPremiumAccountBonusManager GetBonusManager() => bonuses;

    public IPremiumDailyBonusManager GetDailyBonusManager() => dailyBonus;

    int IPremiumStanding.GetActiveLevel() => levels.GetActiveLevel();

    /// <summary>
    /// An unknown tier id counts as 0 instead of failing.
    /// </summary>
    int IPremiumStanding.GetMaxLevelOfTier(string tierId) =>
        levels.GetTierTemplateById(tierId) is { } tier ? levels.GetMaxLevelOfTier(tier) : 0;

    /// <summary>
    /// All prices come from here: the running term and the current tier are set against the wanted
    /// tier and days at this moment. The result can therefore change as time passes, and should not
    /// be kept for long.
    /// </summary>
    public AccountOffer GetOffer(IPremiumAccountTierTemplate tier, int days, bool useProduct = false) => AccountOffer.For(
        account.Term, levels.GetCurrentTier(), tier, ExtendPremiumAccountRequest.OptionOf(tier, days), useProduct, Now);

    public IPrice GetBalancePriceForOption(IPremiumAccountTierTemplate tier, int days) =>
        new VOPrice(GetOffer(tier, days).Diamonds, Currency.Premium);

    public int GetRemainingDays() => account.Term.DaysLeft(Now);

    public int GetExtensionDiscount() => AccountOffer.Credit(account.Term, levels.GetCurrentTier(), Now);

    /// <summary>
    /// Takes the same credit that GetExtensionDiscount reports and expresses it as days of the
    /// given tier, so the two describe one value and are not to be added up.
    /// </summary>
    public int GetConvertedExtraDays(IPremiumAccountTierTemplate tier) => AccountOffer.ConvertedDays(GetExtensionDiscount(), tier);

    public void ExtendPremiumAccount(IPremiumAccountTierTemplate tier, int days, bool useProduct) =>
        new ExtendPremiumAccountRequest(this, tier, days, useProduct).ShowConfirmationMessage();

    public void ApplyPremiumAccountExtension(IPremiumAccountTierTemplate tier, int days)
    {
        // Must come before the next line, which replaces the term this question is put to. Asked
        // afterwards, it would judge the new term and not the one being extended.
        if (account.Term.CanBeExtended) account.TimesExtended++;
        account.Term = account.Term.Extended(tier.Id, days, Now);
        // The queued offer to extend has lost its point once the account is extended.
        if (lastChance is not null) UiManager.Withdraw(lastChance);
        // The end has moved with the new term, so the notifications are planned again, after the
        // change.
        PlanNotes();
    }

    /// <summary>
    /// Quests arrive here both from the backend simulation and from the answer to
    /// GeneratePmaTaskCommand. The message goes out last, so whoever hears it finds the task
    /// already added and marked as read.
    /// </summary>
    public void OnNewDailyQuest(Task task)
    {
        tasks.AddTask(task);
        tasks.SetTaskRead(task);
        Bus.Publish(new PmaTaskReceivedMessage(this));
    }

    public void SetQuestTimeStamp()
    {
        // Counts from now, not from the previous quest time: at 1000 with a cooldown of 3600 the
        // next quest is due at 4600. PlanNotes reads this value and so has to follow.
        account.NextQuestTime = new(Now + (long)Const.Get(QuestCooldown));
        PlanNotes();
    }

    public void ShowMainWindow() => Bus.Publish(new Navigate(this, typeof(PremiumAccountWindow)));

    /// <summary>
    /// Without a callback, closing leads to the main window. The stamp card passes its own so that
    /// the player gets back to it.
    /// </summary>
    public void ShowExtensionWindow(Action? onClosed = null, string? voucher = null) =>
        Bus.Publish(ExtensionWindow(onClosed ?? ShowMainWindow, voucher));

    protected override void InitializeSelf()
    {
        // Hands over whatever the template request has stored, so that answer has to be in before
        // this runs; the level and bonus managers are not updated from here when templates change
        // later.
        levels.SetTemplates(templates.LevelTemplates, templates.AccountTiers);
        bonuses.SetTemplates(templates.BonusTemplates, this);
        products.RegisterProductSource(ProductLockReason.PremiumAccount, this);
        AddSubscribtionForCleanup(Bus.Subscribe<SimTickMessage>(_ => EndInTime()));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(Read));
        // The first quest is asked for at the moment the feature unlocks. Its answer comes back
        // through OnNewDailyQuest.
        AddSubscribtionForCleanup(Bus.Subscribe<UnlockedObjectMessage>(message =>
        {
            if (message.UnlockedObjectId == UnlockableFeature.PremiumAccount) new GeneratePmaTaskCommand(this).Execute();
        }));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    /// <summary>
    /// Only builds the navigation. ShowExtensionWindow publishes it at once, while EndInTime puts
    /// it in the queue, where it can still be withdrawn.
    /// </summary>
    private Navigate ExtensionWindow(Action onClosed, string? voucher = null) => new(
        this, typeof(ExtendPremiumAccountWindow), mode: WindowMode.ShowOverlay | WindowMode.ShowBalance,
        windowAction: new ExtendPremiumAccountWindowAction(onClosed, voucher));

    private void TakeOver(VOPremiumAccount received)
    {
        account = received;
        // UpdateBalance adds to the balance, so it gets the difference: with 5 coins in the record
        // and 3 in the balance it adds 2. Passing the record's number itself would make 8.
        balances.UpdateBalance(new() { [Currency.Stamp] = received.StampCoins - balances.GetBalance(Currency.Stamp) });
        PlanNotes();
    }

    /// <summary>An account that has just ended can't have missed its last chance.</summary>
    private void EndInTime()
    {
        if (!IsFeatureUnlocked) return;
        if (account.Term.HasEnded(Now))
        {
            new ExpirePremiumAccountCommand(account).Execute();
            // The entry is kept so that an extension made in the meantime can withdraw it.
            UiManager.AddToQueue(lastChance = new EnqueuedNavigate(ExtensionWindow(ShowMainWindow), Bus));
        }
        // Not an else branch: the term is read again after the expiry above, so both steps can
        // happen in one tick.
        if (account.Term.HasLapsed(Now)) new DisablePremiumAccountCommand(account).Execute();
    }

    private void Read(ParkBackendSimulationMessage message)
    {
        // The sender is the command whose answer this is. Commands before it in the executing
        // batch belong to the old day; those from it onwards, and all queued ones, to the new.
        // With [collect, sender] the bonus is collectable again, with [sender, collect] it is not.
        // If the sender isn't in the batch, only the queue counts.
        var (news, batch) = (message.Simulation, ServiceLocator.GetService<IBatchManager>().LazyBatch);
        // What he has taken since the server was asked are the new day's already.
        if (news.DayChanged)
            account.DailyBonusCollectable = !batch.ExecutingBatch.SkipWhile(command => command != message.Sender)
                .Concat(batch.QueuedBatch).OfType<CollectPremiumDailyBonusCommand>().Any();
        // A quest that comes while the feature is still locked is dropped.
        if (news.PremiumAccountTask is { } quest && IsFeatureUnlocked) OnNewDailyQuest(quest);
    }
}
