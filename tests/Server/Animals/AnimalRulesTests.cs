/*
 * Checks the animal rules as plain calculations, without a server. Settings are passed in as
 * functions from a name to a number, so each test fixes the ones its formula reads. Many of the
 * expected values are chosen to show where and how a result is rounded.
 */
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Popularity;
using Halvorn.Fennic.Rules.Rehab;

namespace Halvorn.Tests.Server.Animals;

public sealed class AnimalRulesTests
{
    private static readonly Lodger
        Rabbit = new("rabbit", "grass", NeededSpace: 2, MaxMates: 3, new CareNeed("play", 60, 1, ToyId: "product_ball")),
        Goat = new("goat", "grass", NeededSpace: 3, MaxMates: 6, Play: null);

    /// <summary>
    /// The newcomer counts too: two rabbits and itself need 3 × 2 = 6 places, and a fourth rabbit
    /// exceeds MaxMates. That limit counts its own kind, so three goats do not matter. Too many
    /// mates are told without the lack of place. Toys matter in an enclosure that is not shared and
    /// has some, but not the right one. A hospital asks for space alone: 3 + 4 × 2 = 11 do not fit
    /// into 10.
    /// </summary>
    [Theory]
    [InlineData("grass", 6, false, "rr", "", false, Misfit.None)]
    [InlineData("grass", 5, false, "rr", "", false, Misfit.NotEnoughPlace)]
    [InlineData("grass", 20, false, "rrr", "", false, Misfit.TooManyRoomMates)]
    [InlineData("grass", 6, false, "rrr", "", false, Misfit.TooManyRoomMates)]
    [InlineData("steppe", 4, false, "g", "", false, Misfit.WrongType | Misfit.WrongSpecies | Misfit.NotEnoughPlace)]
    [InlineData("grass", 20, false, "", "rope", false, Misfit.WrongPlayground)]
    [InlineData("grass", 20, false, "", "rope ball", false, Misfit.None)]
    [InlineData("grass", 20, true, "gggr", "rope", false, Misfit.None)]
    [InlineData("grass", 20, true, "grrr", "", false, Misfit.TooManyRoomMates)]
    [InlineData("rehab", 20, true, "grrr", "", true, Misfit.None)]
    [InlineData("rehab", 10, true, "grrr", "", true, Misfit.NotEnoughPlace)]
    public void A_rabbit_is_told_all_that_speaks_against_an_enclosure(
        string type, int space, bool shared, string others, string toys, bool hospital, Misfit expected) => Assert.Equal(
        expected,
        new Lodging(
            type, space, shared, [.. others.Select(letter => letter == 'r' ? Rabbit : Goat)],
            toys.Split(' ', StringSplitOptions.RemoveEmptyEntries), hospital).MisfitOf(Rabbit));

    /// <summary>
    /// Level 1 is the base: 10 at level 3 with 50 percent a level gives 10 × 2 = 20. Level 0 lies
    /// one step below it, 15 × 0.9 = 13.5, cut to 13.
    /// </summary>
    [Theory]
    [InlineData(10, 3, 50, false, false, 20)]
    [InlineData(10, 3, 50, true, false, 10)]
    [InlineData(10, 3, 50, false, true, 24)]
    [InlineData(10, 3, 50, true, true, 12)]
    [InlineData(15, 2, 10, false, false, 16)]
    [InlineData(15, 0, 10, false, false, 13)]
    public void Popularity_is_rounded_down_at_each_step(int usual, int level, float perLevel, bool baby, bool boosted, int expected) =>
        Assert.Equal(expected, Attraction.OfAnimal(usual, level, baby, boosted, perLevel, babyFactor: 0.5f, boostPercent: 20));

    /// <summary>
    /// Rounding happens after the share and again after the level: 25 × 0.5 = 12.5 becomes 12, and
    /// 12 × 1.2 = 14.4 becomes 14, where rounding once would give 15. Halves go to the even number,
    /// so 17.5 becomes 18 and 6.5 becomes 6.
    /// </summary>
    [Theory]
    [InlineData(0.5, 10, 25, 1, false, 12)]
    [InlineData(0.5, 10, 25, 3, false, 14)]
    [InlineData(0.5, 5, 20, 6, false, 12)]
    [InlineData(1, 25, 10, 4, false, 18)]
    [InlineData(1, 0, 15, 1, true, 8)]
    [InlineData(1, 0, 13, 1, true, 6)]
    public void Setting_free_rounds_halves_to_the_even_side(float share, float perLevel, int placement, int level, bool hospital, int xp)
    {
        var freeing = new Freeing(name =>
            name switch { "animal_free_xp_factor" => share, "animal_level_free_xp_factor" => perLevel, _ => 0.5f });
        Assert.Equal(xp, freeing.Xp(level, placement, hospital));
    }

    /// <summary>
    /// Missing health and the remaining growing time are added up, 100 - 0 + 4 = 104. Health above
    /// 100 costs nothing instead of giving something back.
    /// </summary>
    [Theory]
    [InlineData(35, 0, 65)]
    [InlineData(0, 4, 104)]
    [InlineData(107, 0, 0)]
    public void Healing_at_once_costs_what_is_missing(int health, long growUp, long price) =>
        Assert.Equal(price, new Healing(_ => 100).InstantPrice(health, growUp));

    [Fact]
    public void Each_extension_of_a_baby_costs_more() => Assert.Equal(2 + 5 + 7, new Growing(_ => 2.5f).ExtensionPrice([0, 1, 2]));

    /// <summary>
    /// Each hour begun costs 1, so 5000 seconds cost 2. Time left is held between 0 and the offer's
    /// duration: 90000 would be 25 hours but counts as 24.
    /// </summary>
    [Theory]
    [InlineData(5000, 2)]
    [InlineData(86400, 24)]
    [InlineData(90000, 24)]
    [InlineData(-9000, 0)]
    public void Other_patients_cost_less_the_sooner_they_would_come(long secondsLeft, uint cost) =>
        Assert.Equal(cost, new RehabOffers(name => name == "rehab_shop_offer_duration" ? 86400 : 3600).RerollCost(secondsLeft));
}
