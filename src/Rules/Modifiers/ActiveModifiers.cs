using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>
/// All that a feature may ask about events and the premium account. Game and server each gather what holds for the player and put the
/// same question, so a feature knows of neither.
/// </summary>
/// <param name="modifiers">In the order of the player's events, for mostly the first one counts.</param>
public sealed class ActiveModifiers(IReadOnlyList<Modifier> modifiers)
{
    public static ActiveModifiers None { get; } = new([]);

    public bool IsRunning(string? eventId) => modifiers.OfType<RunningEvent>().Any(running => running.Id == eventId);

    // Prices. Each answer is the share that is still paid, for a price's Less, or null without a discount.

    public int? ShopItem(IEnumerable<string> categories) => All(DiscountKind.ShopCategory)
        .FirstOrDefault(discount => categories.Contains(discount.Subject, StringComparer.OrdinalIgnoreCase))?.Percent;

    public int? BuildingUpgrade(string? buildingType) => buildingType == "store" ? First(DiscountKind.ShopUpgrade) : null;

    public int? LairUpgrade => First(DiscountKind.EnclosureObjectUpgrade);

    public int? EnclosureExtension(string type) =>
        All(DiscountKind.EnclosureExtension).Where(discount => Modifier.Covers(discount.Subject, type)).Min(static d => (int?)d.Percent);

    public int? ParkExtension(ParkType park) => First(DiscountKind.ParkExtension, $"{park}");

    public int? ParkUnlock(ParkType park) => First(DiscountKind.ParkUnlock, $"{park}");

    public int? BreedingFodder => First(DiscountKind.BreedingFodder);

    public int? InstantGrowUp => First(DiscountKind.InstantGrowUp);

    public int? ExtendBabyTime => First(DiscountKind.ExtendBabyTime);

    public int? HelpAllFriends => First(DiscountKind.HelpAllFriends);

    /// <summary>The percent taken off a team's wages: the most that an event or the contract itself offers.</summary>
    public int WageReduction(string profession, int ofContract) => All(DiscountKind.Employees)
        .Where(discount => Modifier.Covers(discount.Subject, profession)).Select(static discount => 100 - discount.Percent)
        .Append(ofContract).Max();

    public int? PartCompletion => BoosterSale?.CompletionPercent;

    // Dust and donations

    /// <summary>The booster event, for the labels that tell of it.</summary>
    public BoosterSale? BoosterSale => modifiers.OfType<BoosterSale>().FirstOrDefault();

    /// <summary>What the mill gives for one thing. During the event there is always a grain more than the percentage.</summary>
    public long Dust(long usual) => BoosterSale is { } sale ? PercentUtil.GetPercent(usual, sale.DustPercent) + 1 : usual;

    /// <summary>How much of a donation counts for the guild: 150 lets 20 count as 30.</summary>
    public int DonationPercent => modifiers.OfType<DonationBonus>().FirstOrDefault()?.Percent ?? 100;

    public long Donation(long given) => PercentUtil.GetPercent(given, DonationPercent);

    // The premium account

    /// <summary>What comes on top of an amount, or is taken off a time or a price; 0 without the perk.</summary>
    /// <param name="enclosureType">For <see cref="Perk.BreedingChance"/> and <see cref="Perk.AnimalCareXp"/>.</param>
    public int Bonus(Perk perk, int amount, string? enclosureType = null) =>
        (int)PercentUtil.GetBonusOnly(amount, 100 + Percent(perk, enclosureType));

    /// <summary>The amount with its <see cref="Bonus"/> on top.</summary>
    public int Raised(Perk perk, int amount) => amount + Bonus(perk, amount);

    /// <summary>The time or price with its <see cref="Bonus"/> taken off.</summary>
    public int Lowered(Perk perk, int amount) => Math.Max(0, amount - Bonus(perk, amount));

    public int Percent(Perk perk, string? enclosureType = null) => modifiers.OfType<PremiumBonus>().FirstOrDefault(bonus =>
        bonus.Perk == perk && (perk is not (Perk.BreedingChance or Perk.AnimalCareXp)
            || bonus.EnclosureType is not null && Modifier.Covers(bonus.EnclosureType, enclosureType)))?.Percent ?? 0;

    // Experience for animals. The enclosure type is the one that the species lives in, and "rehab" in the Animal Hospital.

    /// <summary>What events add to the experience for a need. They don't add up: the best one counts.</summary>
    public int EventXp(int xp, string need, IEnumerable<(string Species, string EnclosureType)> animals, bool guildOnly = false) =>
        XpBonuses(need, animals, guildOnly).Select(bonus => (int)PercentUtil.GetBonusOnly(xp, bonus.Percent)).Append(0).Max();

    /// <summary>The percent that previews show. Here all events add up.</summary>
    public int EventXpPercent(string need, IEnumerable<(string Species, string EnclosureType)> animals, bool guildOnly = false) =>
        XpBonuses(need, animals, guildOnly).Sum(static bonus => bonus.Percent - 100);

    // Breeding

    /// <summary>The percentage points that the public events add, or those of the guild.</summary>
    public int AddedBreedingChance(string enclosureType, bool ofGuild) => modifiers.OfType<BreedingChance>()
        .Where(chance => chance.OfGuild == ofGuild && Modifier.Covers(chance.EnclosureType, enclosureType))
        .Sum(static chance => chance.Points);

    /// <summary>The first breeding event, if it favours these parents. A failure then brings twice the experience.</summary>
    public BreedingFavour? FavourFor(string species, string enclosureType) =>
        modifiers.OfType<BreedingFavour>().FirstOrDefault() is { } favour
        && favour.Species?.Contains(species) != false && Modifier.Covers(favour.EnclosureType, enclosureType) ? favour : null;

    /// <summary>There is something that helps pairs in the nursery.</summary>
    public bool FavoursBreeding => modifiers.Any(static modifier =>
        modifier is BreedingChance or BreedingFavour || modifier is PremiumBonus { Perk: var perk } && HelpsBreeding(perk));

    public static bool HelpsBreeding(Perk perk) =>
        perk is Perk.BreedingChance or Perk.Twins or Perk.Triplets or Perk.BreedingTime or Perk.BreedingCooldown;

    /// <summary>A variant's own chances, or those of an event where they are better.</summary>
    public VariantChance ChancesOf(VariantChance own) => modifiers.OfType<VariantChance>().Where(chance => chance.Variant == own.Variant)
        .Aggregate(own, static (best, next) =>
            best with { Random = Math.Max(best.Random, next.Random), Breeding = Math.Max(best.Breeding, next.Breeding) });

    /// <summary>A breeding event has the variant on its list.</summary>
    public bool Offers(string variant) => modifiers.OfType<VariantChance>().Any(chance => chance.Variant == variant);

    private IEnumerable<Discount> All(DiscountKind kind) => modifiers.OfType<Discount>().Where(discount => discount.Kind == kind);

    private int? First(DiscountKind kind, string? subject = null) =>
        All(kind).FirstOrDefault(discount => Modifier.Covers(discount.Subject, subject))?.Percent;

    private IEnumerable<NeedXpBonus> XpBonuses(string need, IEnumerable<(string Species, string EnclosureType)> animals, bool guildOnly) =>
        modifiers.OfType<NeedXpBonus>().Where(bonus =>
            (bonus.OfGuild || !guildOnly) && animals.Any(animal => bonus.Applies(need, animal.Species, animal.EnclosureType)));
}
