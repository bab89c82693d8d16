/*
 * Reads the table "premium" once and sorts its rows by kind into levels, tiers, stamp offers and
 * bonuses. Rows of the kind "bonus" are split again: those with an action are daily presents, the
 * others change numbers. Both are kept as one list of steps for each id, from which BonusesAt and
 * PresentsAt let PremiumBonus.UpToLevel choose for a level, and then drop what doesn't apply to
 * the park. The raw rows stay in memory because the client's templates are built from them.
 */
using System.Text.Json;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.PremiumAccount;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>The keys of the estate: what they cost and what they open.</summary>
internal sealed class PremiumTemplates : IFeature
{
    /// <summary>
    /// Keyed by the row's kind; a kind without rows gives an empty sequence instead of an error.
    /// </summary>
    private readonly ILookup<string, Row> rows;

    /// <summary>Step by step: what changes numbers, and what is given each day.</summary>
    private readonly List<List<(int Level, PremiumBonus Bonus)>> bonuses;
    private readonly List<List<(int Level, Present Present)>> presents;

    public PremiumTemplates(Tables tables)
    {
        rows = tables.Read<Row>("premium").ToLookup(row => row.Kind);
        Levels = [.. rows["level"].Select(row => new PremiumLevel(row.Id, row.Level, AmountOf(row), row.Actions))];
        // Levels must be filled before this line, since the ladder takes the highest level from
        // it, and Max throws if there is none.
        Tiers = new(rows["tier"].Select(TierOf), Levels.Max(level => level.Level));
        // In a stamp row the first data entry names the tier and each later one is a product, so a
        // row with four entries makes three offers for the same tier.
        StampOffers =
        [
            .. from row in rows["stamp"]
               from product in row.Data.Skip(1)
               select new StampOffer(row.Data[0].Text("premium_tier")!, product.Text("product_id")!, product.Whole("stamp_coins")),
        ];
        var stages = rows["bonus"].ToLookup(row => row.Actions.Count > 0);
        // Each inner list holds the steps of one id in table order; a step is its level with the
        // bonus that holds from there.
        bonuses = [.. stages[false].GroupBy(row => row.Id, row => (row.Level, BonusOf(row.Data[0]))).Select(steps => steps.ToList())];
        presents = [.. stages[true].GroupBy(row => row.Id, row => (row.Level, new Present(row.Actions[0], ParksOf(row.Data[0]))))
            .Select(steps => steps.ToList())];
    }

    public TierLadder<PremiumTier> Tiers { get; }
    public IReadOnlyList<PremiumLevel> Levels { get; }
    public IReadOnlyList<StampOffer> StampOffers { get; }

    /// <summary>
    /// The client gets presents and number bonuses in one list, grouped by id; a present's first
    /// action is put into its data under "action", since that is where the two differ.
    /// </summary>
    [Templates("premiumAccount")]
    public object GetPremiumAccountTemplates() => new
    {
        LevelTemplates = Levels,
        BonusTemplates = rows["bonus"].GroupBy(bonus => bonus.Id).Select(bonus => new
        {
            _id = bonus.Key,
            Definitions = bonus.Select(stage => new { stage.Level, Bonus = stage.Actions.Count > 0
                ? stage.Data[0].With("action", JsonSerializer.SerializeToNode(stage.Actions[0], Wire.Options)) : stage.Data[0] }),
        }),
        TierTemplates = Tiers.Tiers,
        StampTemplates = rows["stamp"].Select(stamp =>
            new { _id = stamp.Id, PremiumTier = stamp.Data[0].Text("premium_tier"), AvailableProducts = stamp.Data.Skip(1) }),
    };

    /// <summary>What an account of this level does to the numbers in a park.</summary>
    public List<PremiumBonus> BonusesAt(int level, ParkRow park) =>
        PremiumBonus.UpToLevel(bonuses, level, static (listed, bonus) => listed.IsLike(bonus))
            .FindAll(bonus => bonus.AppliesTo(park.Type, park.EnclosureTypes));

    /// <summary>What it brings there each day.</summary>
    public IEnumerable<Entry> PresentsAt(int level, ParkRow park) =>
        PremiumBonus.UpToLevel(presents, level, static (listed, present) => listed.Kind == present.Kind)
            .Where(present => PremiumBonus.Includes(present.Parks, park.Type)).Select(present => present.Action);

    /// <summary>
    /// The first data entry carries the tier's credit and the rest are its options, while the row's
    /// level and price become the lowest level and the price per day.
    /// </summary>
    private static PremiumTier TierOf(Row row) => new(
        row.Id, row.Level, (int)AmountOf(row), row.Data[0].Whole("credit"),
        [.. row.Data.Skip(1).Select(option => option.Values.Deserialize<PremiumOption>(Wire.Options)!)]);

    /// <summary>Each class has its own word for its percent.</summary>
    private static PremiumBonus BonusOf(Entry bonus) => new(
        PremiumBonus.PerkOf(bonus.Type, bonus.Text("source")!),
        bonus.Values.EnumerateObject().Single(value => value.Name.EndsWith("_percent")).Value.GetInt32(),
        bonus.Text("enclosure_type"), ParksOf(bonus));

    /// <summary>
    /// Null means that the entry names no park types, which differs from an empty list.
    /// </summary>
    private static ParkType[]? ParksOf(Entry bonus) =>
        bonus.Values.TryGetProperty("park_types", out var parks) ? parks.Deserialize<ParkType[]>(Wire.Options) : null;

    /// <summary>
    /// Only for rows with a balance price: a row without a price or with another sort of price
    /// throws here, which happens while the templates are being built.
    /// </summary>
    private static long AmountOf(Row row) => ((BalancePrice)row.Price!).Amount;

    private sealed record Row(string Kind, string Id, int Level, Price? Price, IReadOnlyList<Entry> Data, IReadOnlyList<Entry> Actions);

    private sealed record Present(Entry Action, ParkType[]? Parks)
    {
        /// <summary>
        /// PresentsAt compares this to tell whether two steps are about the same present; it is
        /// made from the action's type and its product_id.
        /// </summary>
        public DailyPresent Kind { get; } = new(Action.Type, Action.Text("product_id"));
    }
}
