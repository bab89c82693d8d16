using Halvorn.Fennic.Rules.Enclosures.Objects;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Needs;
using static Halvorn.Fennic.Rules.Needs.PriceOptionType;

namespace Halvorn.Tests.Server.Needs;

public sealed class CareRulesTests
{
    private static readonly Beast Zebra = new("zebra", Xp: 10, Price: 100, Duration: 600);
    private static readonly Beast Lion = new("lion", Xp: 15, Price: 251, Duration: 900);

    /// <summary>
    /// The expected values follow the enum's order of free, normal, premium. A healed lion earns 15
    /// plus 50 percent, 22.5, which is cut to 22 before the food multiplies it: 44 and 66, not 45
    /// and 67. The hospital's drug starts at nothing for the free option.
    /// </summary>
    [Theory]
    [InlineData("food", false, 15, 30, 45)]
    [InlineData("food", true, 22, 44, 66)]
    [InlineData("drug_rehab", false, 0, 15, 30)]
    public void Better_food_multiplies_the_rounded_experience(string need, bool healed, int free, int normal, int premium) => Assert.Equal(
        [free, normal, premium],
        Enum.GetValues<PriceOptionType>().Select(option => Deed(new(Lion with { IsHealed = healed }), need, option).PlainXp));

    /// <summary>
    /// From 10 points, the event adds 50 percent, 5. The park adds 20 percent of 15, 3, and premium
    /// 10 percent of 18, 1.8, cut to 1, which makes 19. The guild's 20 percent is reported but adds
    /// nothing beside the stronger event. The two bonuses of 300 must not count, as one is for food
    /// and the other for lions.
    /// </summary>
    [Fact]
    public void Each_bonus_is_reckoned_from_those_before_it_and_only_the_best_event_counts()
    {
        var modifiers = new ActiveModifiers([
            new NeedXpBonus(120, OfGuild: true), new NeedXpBonus(150, "play", ["zebra"]), new NeedXpBonus(300, "food"),
            new NeedXpBonus(300, Species: ["lion"]), new PremiumBonus(Perk.AnimalCareXp, 10, "savanna"),
        ]);
        var reward = Deed(new(Zebra) { IsBuffed = true }, "play", Free).Reward(modifiers);
        Assert.Equal((5, 3, 1, 19), (reward.OfEvent, reward.OfPark, reward.OfPremium, reward.Total));
        Assert.Equal((20, 50, 20, 10), (reward.GuildPercent, reward.EventPercent, reward.ParkPercent, reward.PremiumPercent));
    }

    [Fact]
    public void Species_that_share_a_home_are_counted_apart_and_wait_for_the_most_patient()
    {
        var home = new Place(Zebra, Lion, Zebra, Lion, Zebra);
        // The same key may come up more than once, for instance once per species, so amounts are
        // summed by key before they are compared.
        var counted = Deed(home, "food", Premium).Counted("park").AggregateBy(tally => tally.Key, 0f, (sum, tally) => sum + tally.Amount);
        Assert.Equal(
            new Dictionary<string, float>
            {
                ["animal_need_fulfilled"] = 5, ["specific_animal_need_food"] = 5, ["premium_total_fed"] = 5, ["savanna_premium_fed"] = 5,
                ["specific_animal_need_zebra_food"] = 3, ["zebra_premium_fed"] = 3,
                ["specific_animal_need_lion_food"] = 2, ["lion_premium_fed"] = 2,
            },
            counted.ToDictionary());
        // The lion's 900 seconds outlast the zebra's 600. No animal here has the need "care", so
        // there is no time at all rather than zero.
        Assert.Equal((900, null), (NeedTimes.Longest(home.Animals, "food"), NeedTimes.Longest(home.Animals, "care")));
    }

    /// <summary>
    /// At the normal price two animals cost twice the lion's 251, 502, and the trough holds five
    /// helpings, 2510. Patients pay by the mean of 100 and 251, 175.5, which times five is 877.5
    /// and is rounded to 878.
    /// </summary>
    [Theory]
    [InlineData(Free, 0, 0, 0)]
    [InlineData(Normal, 502, 2510, 878)]
    [InlineData(Premium, 4, 20, 5)]
    public void All_eat_at_the_dearest_price_but_patients_at_their_average(
        PriceOptionType food, long helping, long trough, long forPatients)
    {
        var (home, charging) = (new Place(Zebra, Lion), new Charging(Constant));
        Assert.Equal(helping, NeedPrices.OfHelping(home.Animals, "food", food).Amount);
        Assert.Equal(trough, NeedPrices.OfTrough(home, "savanna", food, charging).Amount);
        Assert.Equal(forPatients, NeedPrices.OfTrough(home with { IsHospital = true }, "rehab", food, charging).Amount);
    }

    /// <summary>
    /// A filling without a species is stale even in a shared home, but not in the hospital.
    /// </summary>
    [Theory]
    [InlineData("zebra", false, false, false), InlineData("lion", false, false, true), InlineData(null, false, false, true)]
    [InlineData("lion", true, false, false), InlineData(null, true, false, true), InlineData(null, true, true, false)]
    public void Food_for_another_species_is_thrown_away_unless_they_share(string? filledFor, bool shared, bool hospital, bool stale) =>
        Assert.Equal(stale, Charging.IsStale(filledFor, new Place(Zebra) { IsShared = shared, IsHospital = hospital }));

    /// <summary>
    /// The home already holds a trough that takes 2 of 5 places. Outside the hospital room is not
    /// counted, so a size of 99 may pass, and sharing forbids only the same template instead of the
    /// same kind. In the hospital 2 + 3 just fits and 2 + 4 does not.
    /// </summary>
    [Theory]
    [InlineData("toy_zebra", "toy", "savanna", 3, false, false, ObjectMisfit.None)]
    [InlineData("toy_lion", "toy", "savanna", 3, false, false, ObjectMisfit.WrongPlayground)]
    [InlineData("bath", "drinking", "ice", 3, false, false, ObjectMisfit.WrongType)]
    [InlineData("other_trough", "feeding", "savanna", 99, false, false, ObjectMisfit.AlreadyPlaced)]
    [InlineData("other_trough", "feeding", "savanna", 99, true, false, ObjectMisfit.None)]
    [InlineData("trough", "feeding", "savanna", 2, true, false, ObjectMisfit.AlreadyPlaced)]
    [InlineData("trough", "feeding", "savanna", 3, true, true, ObjectMisfit.None)]
    [InlineData("trough", "feeding", "rehab", 4, true, true, ObjectMisfit.NotEnoughPlace)]
    [InlineData("bath", "drinking", "ice", 3, true, true, ObjectMisfit.NoSuitableAnimal)]
    public void An_object_fits_by_kind_or_in_the_hospital_by_room_and_patients(
        string template, string kind, string type, int space, bool shared, bool hospital, ObjectMisfit misfit) => Assert.Equal(
        misfit,
        new Furniture(template, kind, type, space)
            .MisfitIn(new Place(Zebra) { IsShared = shared, IsHospital = hospital }, [new("trough", "feeding", "savanna", 2)], space: 5));

    private static CareDeed Deed(Place home, string need, PriceOptionType option) => new(home, home.Animals, need, option, Constant);

    /// <summary>
    /// Names without a case of their own give 5, which is also where the five helpings of a trough
    /// come from. The 20.5 shows that the park's percentage is reported as a whole number, 20.
    /// </summary>
    private static double Constant(string name) => name switch { "rehab_xp_factor" => 50, "buffed_park_xp_breed" => 20.5, _ => 5 };

    private sealed record Beast(string Species, int Xp, int Price, int Duration, bool IsHealed = false) : ICaredAnimal
    {
        public string Id => "";
        public string EnclosureType => "savanna";

        /// <summary>
        /// The needs of one beast share its duration, experience and price, so results differ only
        /// by the rule under test. The product name carries the species, which is what makes a
        /// lion's toy wrong for a zebra.
        /// </summary>
        public IEnumerable<CareNeed> Needs => ((string[])["food", "play", "food_rehab", "drug_rehab"])
            .Select(need => new CareNeed(need, Duration, Xp, Price, $"product_toy_{Species}"));

        /// <summary>
        /// The rules tested here have to work from the values alone; one that asked for or changed
        /// an animal's state would fail its test at once.
        /// </summary>
        public bool HasNeed(string need) => throw new NotSupportedException();

        public void ResetNeed(string need, int seconds) => throw new NotSupportedException();
    }

    private sealed record Place(params IReadOnlyList<ICaredAnimal> Animals) : ICaredHome
    {
        public string Id => "";
        public string Type => "savanna";
        public bool IsShared { get; init; }
        public bool IsBuffed { get; init; }
        public bool IsHospital { get; init; }

        public CareObject? ObjectFor(string need) => null;

        public bool HasNeed(string need) => throw new NotSupportedException();

        public void ResetNeed(string need, int seconds) => throw new NotSupportedException();
    }
}
