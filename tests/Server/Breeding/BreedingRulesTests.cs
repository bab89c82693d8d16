/*
 * Checks the arithmetic of breeding without a server: each test builds a rule object from plain
 * values and compares what it yields. Settings come in as functions from name to number, and
 * bonuses as a list of modifiers. The expected numbers pin down where fractions are cut and where
 * limits apply.
 */
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Tests.Server.Breeding;

public sealed class BreedingRulesTests
{
    private static readonly Mate Male = new(IsMale: true, IsAdult: true, LairStage: 2), Female = new(false, true, 3);

    /// <summary>
    /// Each row gives the expected obstacle, the stage of the lair, the animals, whether a slot is
    /// free and whether the enclosure is taken. Rows that lack several things fix the order: no
    /// free slot in a taken enclosure is told as NoFreeSlots.
    /// </summary>
    public static TheoryData<BreedingImpossibleReason, int?, Mate[], bool, bool> Courtships => new()
    {
        { BreedingImpossibleReason.None, 2, [Male, Female], true, false },
        { BreedingImpossibleReason.NoLair, null, [], false, true },
        { BreedingImpossibleReason.NoAnimals, 0, [], true, false },
        { BreedingImpossibleReason.NoLairUpgrade, 1, [Male, Female], true, false },
        // The stage comes before the genders.
        { BreedingImpossibleReason.NoLairUpgrade, 1, [Male], true, false },
        { BreedingImpossibleReason.NoAnimals, 3, [Male, Female with { IsAdult = false }], true, false },
        { BreedingImpossibleReason.NoFreeSlots, 2, [Male, Female], false, true },
        { BreedingImpossibleReason.EnclosureAlreadyHasBreeding, 2, [Male, Female], true, true },
    };

    [Theory]
    [MemberData(nameof(Courtships))]
    public void The_player_is_told_the_first_thing_that_is_missing(
        BreedingImpossibleReason expected, int? stage, Mate[] animals, bool slotFree, bool taken) =>
        Assert.Equal(expected, new Courtship(stage, animals, slotFree, taken).Obstacle);

    [Fact]
    public void All_that_helps_a_pair_adds_up_and_stays_with_it()
    {
        ActiveModifiers active = new(
        [
            new BreedingChance(5), new BreedingChance(10, "grass"), new BreedingChance(4, OfGuild: true), new BreedingChance(50, "ice"),
            new PremiumBonus(Perk.BreedingChance, 20, "grass"),
        ]);
        // Halves go to the even number.
        var chance = new BreedingChances(_ => 10.5f, active).Of(40, "grass", "grass", isBuffed: true, pity: 6.9f);
        // The general 5 and the 10 for grass make 15, and ice is passed over; the premium perk
        // gives 20 percent of 40, so 8. Then 15 + 8 + 4 + 4 is 31, which on 40 makes 71, and a
        // pity of 6.9 adds 6.
        Assert.Equal(new PairChance(Base: 40, Event: 15, Premium: 8, Guild: 4, Park: 4, Pity: 6), chance);
        Assert.Equal((31, 71, 77), (chance.Bonus, chance.WithoutPity, chance.Total));
        Assert.Equal(77 - 31 + 2, (chance with { Bonus = 2 }).Total);
        // The limit of 100 applies to the finished sum: 60 + 60 - 5 is 115 and gives 100, not 95.
        Assert.Equal([100, 95], [new PairChance(60, Fodder: 60, Pity: -5).Total, new PairChance(80, Fodder: 20 - 1, Pity: -4).Total]);
    }

    [Fact]
    public void Fodder_multiplies_the_usual_chance_and_gets_dearer()
    {
        var fodder = new Fodder(name => name switch { Fodder.NormalFactor => 2.9f, Fodder.FineFactor => 3, _ => 15.7f });
        // The factor 2.9 counts as 2, so a chance of 40 gains another 40. The price climbs by 5
        // with each helping and stops at 15, the whole part of 15.7.
        Assert.Equal([0, 40, 200], [fodder.Gain(40, false, 0), fodder.Gain(40, true, 0), fodder.Gain(40, true, 2)]);
        Assert.Equal([5, 10, 15, 15], Enumerable.Range(0, 4).Select(eaten => fodder.FinePrice(5, eaten)));
    }

    [Theory]
    [InlineData(36000, 25, false, 100, 50, 50), InlineData(1000, 50, true, 100, 20, 25), InlineData(600, 0, false, 50, 0, 0)]
    [InlineData(600, 20, false, 50, 50, 55), InlineData(600, 80, false, 50, 3, -5)]
    public void A_failure_brings_experience_and_a_better_chance(
        int seconds, int chance, bool favoured, int xp, float before, int after)
    {
        ActiveModifiers active = new([new BreedingFavour(50, 2, [favoured ? "animal_owl" : "animal_lynx"])]);
        var comfort = new Consolation("animal_owl", "forest", seconds, chance, before, active);
        // Unless the chance is 0, pity ends in these rows at 75 less the chance: 75 - 50 is 25,
        // and 75 - 80 is -5.
        Assert.Equal((xp, after), (comfort.Xp, comfort.Pity));
    }

    [Theory]
    [InlineData(null, null, "snow 10, copper 20, plain 970"), InlineData("snow", null, "snow 50, copper 20, plain 930")]
    [InlineData("snow", "snow", "snow 980, copper 20, plain 0"), InlineData("snow", "copper", "snow 50, copper 950, plain 0")]
    [InlineData("gone", "gone", "snow 10, copper 20, plain 970")]
    public void Young_have_the_colours_of_their_parents_more_often(string? father, string? mother, string expected)
    {
        VariantChance[] colours = [new("snow", Random: 10, Breeding: 50), new("copper", 20, 990)];
        // The chances are parts of 1000, and plain gets what is left. Beside 50 for snow, copper's
        // 990 is cut to 950; two snow parents leave copper its 20 and take the rest.
        var odds = Offspring.ColoursOf(colours, father, mother);
        Assert.Equal(expected, string.Join(", ", odds.Select(row => $"{row.Colour ?? "plain"} {row.Chance}")));
    }

    [Theory]
    [InlineData(20, true, 40), InlineData(17, true, 55), InlineData(16, false, 60)]
    public void A_place_can_be_had_early_for_more(int level, bool open, long price)
    {
        // The 5.5 counts as 5 for each missing level, so level 17 pays 40 + 3 * 5 = 55. Level 16
        // is four short, and the range of 3 keeps the sale closed.
        var sale = new SlotSale(20, name => name == "breeding_slot_unlock_level_range" ? 3 : 5.5f);
        Assert.Equal((open, price), (sale.IsOpenAt(level), sale.PriceAt(level, 40)));
    }
}
