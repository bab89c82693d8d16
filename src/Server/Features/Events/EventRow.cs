using System.Globalization;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>An event in the table "events".</summary>
/// <param name="Type">The class that the game has for its kind.</param>
/// <param name="Start">The day of the year, "12-24", or "guild" for one that guilds start.</param>
/// <param name="RedeemDays">How long what was gained can be spent after its end.</param>
internal sealed record EventRow(string Id, string Type, string Start, int Days, int RedeemDays, IReadOnlyList<Entry> Effect)
{
    private const string DiscountSuffix = "Discount";

    private static readonly string[] Types =
    [
        "XpEvent", "DiscountEvent", "BreedingEvent", "AddBreedingChanceEvent", "BoosterEvent", "CalendarEvent", "CashbackEvent", "DecoEvent",
        "GuildDonationEvent",
    ];

    /// <summary>What a discount is for. New parks and land for them name the park by different keys.</summary>
    private static readonly string[] SubjectKeys = ["shop_category", "enclosure_type", "employee_type", "park_type", "ParkType"];

    public bool IsOfGuild => Start == "guild";
    public bool IsCalendar => Type == "CalendarEvent";
    public bool IsCashback => Type == "CashbackEvent";
    public bool IsHunt => Type == "DecoEvent";

    /// <summary>The days on which players have it.</summary>
    public int Lasting => Days + RedeemDays;

    /// <summary>Its kind is known, it has an end, and its day comes each year.</summary>
    public bool IsSound => Types.Contains(Type) && Days > 0 && RedeemDays >= 0
        && (IsOfGuild || DateTime.TryParseExact($"2026-{Start}", "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out _));

    /// <summary>The list of the template that an effect belongs to; none for a plain value of the event itself.</summary>
    public static string? ListOf(Entry effect) => effect.Type switch
    {
        "" => effect.Text("threshold") is null ? null : "thresholds",
        "bundle" => "boosters",
        _ when effect.Type.EndsWith(DiscountSuffix) => "discounts",
        _ when effect.Type.EndsWith("Bonus") => "xp_bonuses",
        _ => "animal_variants",
    };

    /// <summary>A plain value of the event itself.</summary>
    public string? Text(string key) =>
        Effect.Where(effect => ListOf(effect) is null).Select(effect => effect.Text(key)).FirstOrDefault(value => value is not null);

    public int Whole(string key) => int.TryParse(Text(key), out var number) ? number : 0;

    public IEnumerable<Entry> ListNamed(string list) => Effect.Where(effect => ListOf(effect) == list);

    /// <summary>What it does to prices, experience and chances, as the game reads it from the template.</summary>
    /// <param name="active">It has not ended yet.</param>
    public IEnumerable<Modifier> Modifiers(bool active)
    {
        if (active) yield return new RunningEvent(Id);
        foreach (var effect in Effect)
            switch (ListOf(effect))
            {
                case "discounts" when DiscountOf(effect) is var discount && discount.Holds(active): yield return discount; break;
                case "xp_bonuses":
                    yield return new NeedXpBonus(
                        effect.Whole("xp_percent"), effect.Text("need"), effect.Ids("animal_ids"), effect.Text("enclosure_type"), IsOfGuild);
                    break;
                case "animal_variants":
                    yield return new VariantChance(
                        effect.Text("variant_id")!, (uint)effect.Whole("random_chance"), (uint)effect.Whole("breeding_chance"));
                    break;
            }
        switch (Type)
        {
            case "BreedingEvent":
                yield return new BreedingFavour(
                    Whole("chance"), Whole("baby_amount"), Effect.Select(effect => effect.Ids("animal_ids")).FirstOrDefault(ids => ids is not null),
                    Text("enclosure_type"));
                break;
            case "AddBreedingChanceEvent" when active:
                yield return new BreedingChance(Whole("chance"), Text("enclosure_type"), IsOfGuild);
                break;
            case "BoosterEvent": yield return new BoosterSale(Whole("completion_discount"), Whole("dust_bonus")); break;
            case "GuildDonationEvent": yield return new DonationBonus(Whole("bonus_percent")); break;
        }
    }

    private static Discount DiscountOf(Entry effect) => new(
        Enum.Parse<DiscountKind>(effect.Type[..^DiscountSuffix.Length]), effect.Whole("percent"),
        SubjectKeys.Select(effect.Text).FirstOrDefault(subject => subject is not null));
}
