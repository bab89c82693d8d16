/*
 * Answers which bonuses the premium account brings, for a given level, for a tier or for the
 * player now. Nearly all lists come from GetAllBoniUpToLevel and differ in the level they pass and
 * in whether they filter by the current park. SetTemplates supplies templates and standing; before
 * it, the lists are empty.
 */
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <inheritdoc cref="IPremiumAccountBonusManager"/>
public sealed class PremiumAccountBonusManager : IPremiumAccountBonusManager
{
    private IReadOnlyList<VOPremiumAccountBonusTemplate> templates = [];
    private IPremiumStanding? account;

    public void SetTemplates(IReadOnlyList<VOPremiumAccountBonusTemplate> bonusTemplates, IPremiumStanding standing) =>
        (templates, account) = (bonusTemplates, standing);

    /// <summary>
    /// Each template becomes its own series of levels and bonuses. The bonuses' own Equals tells
    /// which of them are alike.
    /// </summary>
    public List<IPremiumAccountBonus> GetAllBoniUpToLevel(int level) => PremiumBonus.UpToLevel(
        templates.Select(static template => template.BonusDefinitions.Select(static step => (step.Level, step.Bonus))),
        level, static (listed, bonus) => listed.Equals(bonus));

    /// <summary>
    /// What works now: nothing without a running account, and otherwise only up to the level that
    /// the tier covers.
    /// </summary>
    public List<IPremiumAccountBonus> GetActiveBoni() =>
        account is { IsAccountEnabled: true } ? GetAllBoniUpToLevel(account.GetActiveLevel()) : [];

    /// <summary>
    /// Ignores tier and running time, so it may hold more than GetActiveBoni.
    /// </summary>
    public List<IPremiumAccountBonus> GetAllBoniUpToCurrentLevel() => GetAllBoniUpToLevel(account?.CurrentLevel ?? 0);

    public List<IPremiumAccountBonus> GetBonusesForLevelOnly(int level) =>
        [.. from template in templates from step in template.BonusDefinitions where step.Level == level select step.Bonus];

    public List<IPremiumAccountBonus> GetBonusOfTier(string tierId) => GetAllBoniUpToLevel(account?.GetMaxLevelOfTier(tierId) ?? 0);

    /// <summary>
    /// Needs the very object from the templates; one that is merely equal isn't found, and First
    /// throws.
    /// </summary>
    public int GetNeededLevel(IPremiumAccountBonus bonus) =>
        templates.SelectMany(static template => template.BonusDefinitions).First(step => ReferenceEquals(step.Bonus, bonus)).Level;

    public List<IPremiumAccountBonus> GetAllParkBoniUpToLevel(int level) => GetAllBoniUpToLevel(level).FindAll(AppliesHere);

    public List<IPremiumAccountBonus> GetAllParkBoniUpToCurrentLevel() => GetAllBoniUpToCurrentLevel().FindAll(AppliesHere);

    /// <summary>
    /// The active bonuses are fixed at the call, but the park is checked only while the result is
    /// enumerated.
    /// </summary>
    public IEnumerable<T> GetActiveBoniOfType<T>() where T : IPremiumAccountBonus => GetActiveBoni().Where(AppliesHere).OfType<T>();

    private static bool AppliesHere(IPremiumAccountBonus bonus) => bonus.AppliesToPark(BaseParkManager.CurrentParkType);
}
