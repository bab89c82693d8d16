/*
 * Holds the templates of levels and tiers and answers from them where the premium account stands.
 * SetTemplates has to run first; until then there are no levels and the ladder has no tiers. The
 * account itself is fetched through a delegate on each question, while questions about tiers go to
 * the TierLadder. GrantXp is the way up: it adds experience and runs a
 * PremiumAccountLevelUpCommand when that leads to another level. The class also words the system
 * log's entries about reached levels.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <inheritdoc cref="IPremiumAccountLevelManager"/>
public sealed class PremiumAccountLevelManager : IPremiumAccountLevelManager, IEntryDataProvider
{
    private readonly IMessageBus bus;
    /// <summary>
    /// Call it anew each time; a stored result would go stale with the next login.
    /// </summary>
    private readonly Func<VOPremiumAccount> account;
    private IReadOnlyList<VOLevelTemplate> levels = [];
    /// <summary>
    /// Built from the levels as well as the tiers, so it must be replaced whenever either changes.
    /// </summary>
    private TierLadder<IPremiumAccountTierTemplate> ladder = new([], 0);

    /// <param name="bus">For its windows.</param>
    /// <param name="systemlog">Tells of the levels that were reached.</param>
    /// <param name="account">Each login brings another one.</param>
    public PremiumAccountLevelManager(IMessageBus bus, ISystemlog systemlog, Func<VOPremiumAccount> account)
    {
        (this.bus, this.account) = (bus, account);
        systemlog.RegisterEntryDataProvider(this);
    }

    private int CurrentLevel => account().CurrentLevel;

    public void SetTemplates(IReadOnlyList<VOLevelTemplate> levelTemplates, IEnumerable<IPremiumAccountTierTemplate> tierTemplates)
    {
        levels = levelTemplates;
        // GetMaxLevel reads the levels, so they have to be assigned before the ladder is built.
        ladder = new(tierTemplates, GetMaxLevel());
    }

    public IReadOnlyList<IPremiumAccountTierTemplate> GetTierTemplates() => ladder.Tiers;

    public IReadOnlyList<VOLevelTemplate> GetLevelTemplates() => levels;

    /// <summary>
    /// Null for a number without a template, such as the one after the last level; callers use that
    /// to recognise the end.
    /// </summary>
    public VOLevelTemplate? GetLevelTemplateByLevel(int level) => levels.FirstOrDefault(template => template.Level == level);

    /// <summary>
    /// DefaultIfEmpty makes this 0 while there are no levels, where Max alone would throw.
    /// </summary>
    public int GetMaxLevel() => levels.Select(static template => template.Level).DefaultIfEmpty().Max();

    public int GetActiveLevel() => ladder.ActiveLevel(account().CurrentTier, CurrentLevel);

    public IPremiumAccountTierTemplate? GetCurrentTier() => GetTierTemplateById(account().CurrentTier);

    public IPremiumAccountTierTemplate? GetTierTemplateById(string? id) => ladder.Find(id);

    public IPremiumAccountTierTemplate? GetTierTemplateByLevel(int level) => ladder.At(level);

    public IPremiumAccountTierTemplate? GetNextTier(int level) => ladder.Above(level);

    public IPremiumAccountTierTemplate? GetHighestPossibleTier() => ladder.At(CurrentLevel);

    public int GetMaxLevelOfTier(IPremiumAccountTierTemplate tier) => ladder.LastLevelOf(tier);

    /// <summary>
    /// Asks about the tier that the account has now. Without such a tier nothing counts as beyond
    /// it. If the tier ends at level 10, then 11 is beyond and 10 is not.
    /// </summary>
    public bool IsBeyondTier(int level) => GetCurrentTier() is { } tier && level > GetMaxLevelOfTier(tier);

    public bool Covers(string tierId) => ladder.Covers(account().CurrentTier, tierId);

    /// <summary>
    /// An unknown id gives null, and comparing null with a level is false.
    /// </summary>
    public bool IsTierReached(string id) => ladder.Find(id)?.MinLevel <= CurrentLevel;

    /// <summary>
    /// Counts from 0 in the order of the ladder, and is -1 if no tier there has the same id.
    /// </summary>
    public int GetOrderForTemplate(IPremiumAccountTierTemplate? tier) => ladder.Tiers.ToList().FindIndex(other => other.Id == tier?.Id);

    public int GetOrderForLevel(int level) => GetOrderForTemplate(ladder.At(level));

    /// <summary>
    /// NeededXp is a total, not a step from the level before. If levels 1, 2 and 3 need 0, 100 and
    /// 250, then 90 experience plus 200 makes 290 and leads straight to level 3, with one command
    /// for both levels.
    /// </summary>
    public void GrantXp(long xp)
    {
        account().CurrentXp += xp;
        var reached = levels.Where(template => template.NeededXp <= account().CurrentXp).MaxBy(static template => template.Level);
        // Rewards may call GrantXp again while the command runs. That works because the command
        // has set the new level by then, so the inner call doesn't enter the same levels twice.
        if (reached is not null && reached.Level != CurrentLevel) new PremiumAccountLevelUpCommand(account(), reached, this).Execute();
    }

    /// <summary>
    /// Only opens the offer; the purchase itself happens in the popup. At the last level nothing
    /// opens.
    /// </summary>
    public void BuyLevelUp()
    {
        if (CurrentLevel < GetMaxLevel())
            bus.Show(new ShowPopupMessage(this, typeof(BuyPremiumLevelUpNotification), null, new StandardNotificationData(true)));
    }

    public void ShowOverviewWindow() => bus.Publish(new Navigate(this, typeof(PremiumAccountLevelWindow)));

    string IEntryDataProvider.Category => "premium_account_level_up";

    string[] IEntryDataProvider.SubTypes => [];

    string? IEntryDataProvider.GetSubType(JToken data) => null;

    IEntryData IEntryDataProvider.GetEntryData(JToken data) => new LevelUpEntryData((int)data["level"]!);

    string IEntryDataProvider.GetEntryDataMessage(IEntry entry) =>
        Loca.Get("log_premium_level_reached", "level", $"{entry.GetData<LevelUpEntryData>().Level}");
}
