/*
 * Keeps the player's place in the season: his experience, level, claimed rewards and the step from
 * one season to the next. Templates come in through GetRequest and the player's data through
 * UserDataReceivedMessage; levels and rewards are worked out from both at each call. Each game
 * tick checks for a new season. If there is one, EndLastSeason claims what is still lying there,
 * shows it in a popup and, when that closes, ActivateNewSeasonPass resets the record. Read takes
 * payments and weekly tasks from the server's simulation.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.SeasonPass.Quiz;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <inheritdoc cref="ISeasonPassManager"/>
public sealed partial class SeasonPassManager : InitializableService, ISeasonPassManager, ITemplateRequester
{
    private readonly IUnlockManager unlocks;
    private readonly ITaskManager tasks;
    private readonly IPaymentManager payments;
    private SeasonPassTemplateResponse templates = new();

    /// <summary>What the player had left lying, until he has read of it. The next season waits for him.</summary>
    private VOUnclaimedSeasonPassReward? leftovers;

    public SeasonPassManager(IMessageBus messageBus, IUnlockManager unlocks, ITaskManager tasks, IPaymentManager payments)
        : base(messageBus) => (this.unlocks, this.tasks, this.payments) = (unlocks, tasks, payments);

    public VOSeasonPassUserData UserData { get; private set; } = new();
    /// <summary>
    /// If several seasons run at once, the last in the list wins. None is found before the
    /// templates have arrived.
    /// </summary>
    public VOSeasonPass? SeasonPassTemplate => templates.SeasonPasses.FindLast(static season => season.IsRunning);
    public IReadOnlyList<VOQuizQuestion> Questions => templates.Questions;
    public Func<Vector2>? XpDropLocation { get; set; }

    /// <summary>
    /// Empty without a running season, so that level lookups give null and lists of rewards are
    /// empty instead of failing.
    /// </summary>
    private IReadOnlyList<VOSeasonPassLevelTemplate> Levels => SeasonPassTemplate?.Levels ?? [];

    /// <summary>
    /// Worked out anew whenever it is walked, so it follows claims and level changes. Unlocked
    /// looks only at the level, which is why the ownership of the row is asked separately.
    /// </summary>
    private IEnumerable<SeasonPassRewardData> LeftLying =>
        from type in Enum.GetValues<SeasonPassType>()
        where UserData.Owns(type)
        from level in Levels
        let reward = RewardOf(level, type)
        where reward is { Unlocked: true, Collected: false }
        select reward;

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<SeasonPassTemplateResponse>((set, _) => Take(set), "SeasonPass", "getSeasonPassConfig");

    public ISeasonPassLevel? GetCurrentLevel() =>
        GetLevel(SeasonTrack.LevelAt(Levels.Select(static level => (long)level.SeasonXP), UserData.SeasonPassXp));

    public ISeasonPassLevel? GetLevel(int level)
    {
        // Levels count from 1, the list from 0. With thresholds 0, 100 and 250, level 2 spans 100
        // to 250, level 3 has 250 for both bounds since nothing follows, and levels 0 and 4 give
        // null.
        if (Levels.ElementAtOrDefault(level - 1) is not { } found) return null;
        return new VOSeasonPassLevel(level, found.SeasonXP, (Levels.ElementAtOrDefault(level) ?? found).SeasonXP);
    }

    /// <summary>
    /// With 160 points between 100 and 250 this is 60 / 150 = 0.4. Equal bounds mark the last level
    /// and are caught first, as they would divide by zero.
    /// </summary>
    public float GetXpPercentForCurrentLevel() => GetCurrentLevel() is not { } level ? 0
        : level.NextLevelXp == level.CurrentLevelXp ? 1
        : Math.Clamp((float)(UserData.SeasonPassXp - level.CurrentLevelXp) / (level.NextLevelXp - level.CurrentLevelXp), 0, 1);

    public IReadOnlyList<SeasonPassRewardData> GetSeasonPassOfType(SeasonPassType type) =>
        [.. Levels.SkipLast(1).Select(level => RewardOf(level, type))];

    public SeasonPassRewardData? GetLastRewardOfType(SeasonPassType type) =>
        Levels is [.., var last] ? RewardOf(last, type) : null;

    public string GetSeasonPassID() => UserData.SeasonPassId;

    /// <summary>
    /// Goes by the season in the player's record, which can differ from the running one until the
    /// new season is activated.
    /// </summary>
    public bool Sells(VOSeasonPassShopProduct product) =>
        templates.SeasonPasses.Exists(season => season.Id == UserData.SeasonPassId && season.ShopProducts.Has(product));

    public void AddSeasonPassXP(int amount, Vector2 screenPosition)
    {
        var before = UserData.CurrentLevel;
        UserData.SeasonPassXp += amount;
        // Without a season there is no level to find, and the old one stays.
        UserData.CurrentLevel = GetCurrentLevel()?.CurrentLevel ?? before;
        if (UserData.CurrentLevel > before) Sounds.PlaySound(Sounds.SEASON_LEVEL);
        Bus.Publish(new SeasonPassXpChangedMessage(this, GetCurrentLevel()));
        // The experience is already counted here; without a place to fly to, only the effect and
        // its sound are left out.
        if (XpDropLocation is not { } target) return;
        Bus.Publish(new EffectMessage(this, new CollectEffect(
            IconUtils.GetIcon(Icons.XP_SEASON_PASS), screenPosition, target(), amount, playDrop: true, "SeasonPassXPSparcleEffect")));
        Sounds.PlaySound(Sounds.COLLECT_XP);
    }

    public void ClaimReward(SeasonPassType type, int level) => UserData.RewardsClaimed.Add(new(type, level));

    public IPrice GetLevelPrice(int levels) => new VOPrice(
        SeasonTrack.PriceOf(levels, Const.Get(SeasonTrack.LevelPrice), Const.Get(SeasonTrack.SeveralDiscount)), Currency.Premium);

    public void BuySeasonPassLevel() => Sell(1, "buy_season_pass_level");

    public void BuyFullSeasonPass()
    {
        // At level 27 of 30 this sells 3 levels at once. With one level left the texts for a
        // single level fit better, and with none left Sell turns the request down.
        if (Levels.Count - UserData.CurrentLevel is > 1 and var left) Sell(left, "buy_full_season_pass");
        else BuySeasonPassLevel();
    }

    /// <summary>An older one is none: his clock was ahead, or he has travelled.</summary>
    public bool CheckForNewSeason() =>
        SeasonPassTemplate is { } season && string.CompareOrdinal(season.Id, UserData.SeasonPassId) > 0;

    public void CollectRemainingSeasonPassRewardsAndStartNewSeason() => EndLastSeason(PopupFlag.NotDefaultInputMode);

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => TakeOver(message.UserData.SeasonPass)));
        AddSubscribtionForCleanup(Bus.Subscribe<UnlockedObjectsReceivedMessage>(_ => LockIfOver()));
        // The feature may be unlocked while no season runs, so the lock is checked again at that
        // moment.
        AddSubscribtionForCleanup(Bus.Subscribe<UnlockedObjectMessage>(
            _ => LockIfOver(), static message => message.UnlockedObjectId == UnlockableFeature.SeasonPass));
        AddSubscribtionForCleanup(Bus.Subscribe<GameTickMessage>(_ => BeginInTime()));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(message => Read(message.Simulation)));
        EnterStore();
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        // A popup still open then adds nothing more when it closes, as its handler skips the late
        // rewards without this record.
        leftovers = null;
        LeaveStore();
    }

    private void Take(SeasonPassTemplateResponse set)
    {
        templates = set;
        foreach (var task in set.SeasonPassTasks) tasks.AddSeasonPassTaskTemplate(task);
    }

    private void TakeOver(VOSeasonPassUserData? data)
    {
        // The whole object is replaced, so whoever needs current data should ask UserData again
        // rather than keep an old reference. A player without season data gets an empty record.
        UserData = data ?? new();
        Bus.Publish(new SeasonPassXpChangedMessage(this, GetCurrentLevel()));
    }

    private void LockIfOver()
    {
        if (SeasonPassTemplate is null || Const.Get("disable_season_pass") > 0) unlocks.LockFeature(UnlockableFeature.SeasonPass);
    }

    /// <summary>Who leaves before he can be told what he had left lying finds it there next time, and is told then.</summary>
    private void BeginInTime()
    {
        // While leftovers are set, a popup is waiting, and without this check each tick would show
        // another. If nothing is left lying, no popup is needed and the season starts without
        // waiting for a free moment.
        if (leftovers is null && CheckForNewSeason() && (FreeMoment.IsNow || !LeftLying.Any())) EndLastSeason(PopupFlag.Default);
    }

    /// <param name="flags">Who has come for the new season needn't wait for the popup about the last one.</param>
    private void EndLastSeason(PopupFlag flags)
    {
        // If the tick has already collected them and its popup still waits, the same record is
        // shown again. Taking them anew would find them claimed, and the season would start
        // without the player having read of them.
        leftovers ??= TakeLeftovers();
        if (leftovers.Actions.Count == 0)
        {
            ActivateNewSeasonPass();
            return;
        }
        Bus.Show(new ShowPopupMessage(
            this, typeof(ExternalRewardReceivedNotification), [new(Loca.Get("alert_button_great"), null)],
            new ExternalRewardReceivedNotificationData
            {
                ExternalRewardData = leftovers, Title = Loca.Get("seasonpass_end_notification_title"),
                Content = Loca.Get("seasonpass_end_notification_text"), AdditionalFlags = flags, OnClose = _ =>
                {
                    // A task may have paid him while this waited.
                    leftovers?.Actions.AddRange(TakeLeftovers().Actions);
                    // He has them already; now he sees where they went.
                    leftovers?.Actions.AsRewards().FlyOff();
                    // Comes last, because the activation clears the claims and sets the level
                    // back, and what is left lying is worked out from both.
                    ActivateNewSeasonPass();
                },
            }));
    }

    private VOUnclaimedSeasonPassReward TakeLeftovers()
    {
        var found = new VOUnclaimedSeasonPassReward();
        // Copied before the first claim, since claiming changes what LeftLying yields, and an
        // action may do so too.
        foreach (var reward in LeftLying.ToArray())
        {
            new ClaimSeasonPassRewardCommand(reward).Execute();
            found.Actions.Add(reward.RewardAction);
        }
        return found;
    }

    private void ActivateNewSeasonPass()
    {
        leftovers = null;
        // The popup may have waited long, so the season is looked up again and may be gone. The
        // same id means it was already activated, for instance by a second popup, and running on
        // would wipe the player's new progress.
        if (SeasonPassTemplate is not { } season || season.Id == UserData.SeasonPassId) return;
        new ActivateSeasonPassCommand(season, UserData).Execute();
        Bus.Publish(new SeasonPassTemplateChangedMessage(this, season));
        Bus.Publish(new SeasonPassXpChangedMessage(this, GetCurrentLevel()));
    }

    private void Read(ParkSimulationResponse news)
    {
        if (!unlocks.IsFeatureUnlocked(UnlockableFeature.SeasonPass)) return;
        // Each paid row is looked for by itself, so one answer can open both. Without a list of
        // payments none opens.
        foreach (var type in BoughtTiers)
            if (news.Payments?.Exists(payment => payment.PackageId == GetPackage(type)?.PackageId) == true) OpenTier(type);
        // A missing or empty list means no news and leaves the present tasks alone; any other list
        // replaces them all.
        if (news.SeasonPassTasks is not [_, ..] weekly) return;
        tasks.RemoveSeasonpassTasks();
        weekly.ForEach(tasks.AddTask);
        Bus.Publish(new SeasonPassTaskReceivedMessage(this));
    }

    private void Sell(int levels, string texts)
    {
        // The target level has to exist: at level 29 of 30 one level can be sold, but not two.
        if (levels < 1 || GetLevel(UserData.CurrentLevel + levels) is null) return;
        // Price and season are fixed here, before the player is asked, so he pays what the popup
        // was opened with. Only his consent passes the request on to the payments.
        var request = new BuySeasonPassLevelUpRequest(this, levels);
        request.ShowConfirmationPopup(
            Loca.Get($"{texts}_title"), Loca.Get($"{texts}_text"), _ => payments.ExecuteRequest(request), Icons.XP_SEASON_PASS);
    }

    /// <summary>
    /// A snapshot of the player's state: a reward fetched before a claim still says it isn't
    /// collected, and has to be fetched again. HasPass needs both the row and an ExpireStandard
    /// that isn't past, whichever row it is.
    /// </summary>
    private SeasonPassRewardData RewardOf(VOSeasonPassLevelTemplate level, SeasonPassType type) => new(
        type, level.Level, level.RewardOf(type), Collected: UserData.RewardsClaimed.Contains(new(type, level.Level)),
        Unlocked: level.Level <= UserData.CurrentLevel, HasPass: UserData.Owns(type) && !UserData.ExpireStandard.isPast());
}
