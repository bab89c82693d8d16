/*
 * Pins down how running sales, events and premium bonuses are chosen and combined into one figure.
 * Each test builds its modifiers with Of and asks for results; no server is needed. The rules
 * differ by kind: some take the first that fits, some the best, and some add up.
 */
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Server.Modifiers;

public sealed class ActiveModifiersTests
{
    /// <summary>
    /// The figure is the share still to be paid, so the lower is better. An item tagged decoration
    /// and tree gets 80, the first in the sale's order, although 60 is better. For grass the best
    /// counts, so 70 beats the earlier 80.
    /// </summary>
    [Fact]
    public void Of_several_discounts_the_first_that_fits_counts_but_for_enclosures_the_best()
    {
        var sale = Of(
            new Discount(DiscountKind.ShopCategory, 80, "tree"), new Discount(DiscountKind.ShopCategory, 60, "decoration"),
            new Discount(DiscountKind.ParkExtension, 90, "terra"), new Discount(DiscountKind.ParkExtension, 50),
            new Discount(DiscountKind.EnclosureExtension, 80), new Discount(DiscountKind.EnclosureExtension, 70, "grass"),
            new Discount(DiscountKind.ShopUpgrade, 40), new Discount(DiscountKind.Employees, 70, "gardener"));
        Assert.Equal([80, 60, null], [sale.ShopItem(["Decoration", "Tree"]), sale.ShopItem(["decoration"]), sale.ShopItem(["animal"])]);
        Assert.Equal([90, 50], [sale.ParkExtension(ParkType.Terra), sale.ParkExtension(ParkType.Main)]);
        Assert.Equal([70, 80], [sale.EnclosureExtension("Grass"), sale.EnclosureExtension("ice")]);
        // Null means that no discount applies, as for the ticket office.
        Assert.Equal([40, null], [sale.BuildingUpgrade("store"), sale.BuildingUpgrade("ticket_office")]);
        // Paying 70 percent is a reduction of 30. It replaces a reduction of 10, but not one of
        // 45, and other staff keep what they have.
        Assert.Equal([30, 45, 0], [sale.WageReduction("gardener", 10), sale.WageReduction("gardener", 45), sale.WageReduction("vet", 0)]);
    }

    /// <summary>
    /// Rabbits fed on grass fit the events of 150 and 200. The best adds 7 to 7, while the percent
    /// shown is 50 + 100 = 150. For the guild alone, half of 7 is rounded down to 3. The seal's 80
    /// shows as -20 but takes no experience away.
    /// </summary>
    [Theory]
    [InlineData("food", "animal_rabbit", "grass", false, 7, 150)]
    [InlineData("food", "animal_rabbit", "grass", true, 3, 50)]
    [InlineData("food", "animal_goat", "grass", false, 3, 50)]
    [InlineData("play", "animal_seal", "ice", false, 0, -20)]
    [InlineData("care", "animal_rabbit", "grass", false, 0, 0)]
    public void The_best_event_gives_the_experience_and_all_of_them_the_percent_that_is_shown(
        string need, string species, string home, bool guildOnly, int xp, int percent)
    {
        var events = Of(
            new NeedXpBonus(150, "Food", OfGuild: true), new NeedXpBonus(200, "food", ["animal_rabbit"]),
            new NeedXpBonus(80, EnclosureType: "ice"), new NeedXpBonus(900, Species: []));
        Assert.Equal(xp, events.EventXp(7, need, [(species, home)], guildOnly));
        Assert.Equal(percent, events.EventXpPercent(need, [(species, home)], guildOnly));
    }

    /// <summary>
    /// Ten percent of 95 is 9.5 and gives 9, and of 5 gives 0. The bonus of 90 names no home and
    /// counts neither in the savanna nor on grass, where 10 would otherwise bring 9.
    /// </summary>
    [Theory]
    [InlineData(Perk.StoreMoney, null, 95, 9), InlineData(Perk.StoreMoney, null, 5, 0), InlineData(Perk.TicketOfficeMoney, null, 95, 0)]
    [InlineData(Perk.AnimalCareXp, "Savanna", 10, 5), InlineData(Perk.AnimalCareXp, "grass", 10, 0)]
    public void A_premium_bonus_is_rounded_down_and_keeps_to_its_source(Perk perk, string? home, int amount, int bonus) => Assert.Equal(
        bonus,
        Of(new PremiumBonus(Perk.StoreMoney, 10), new PremiumBonus(Perk.AnimalCareXp, 90),
            new PremiumBonus(Perk.AnimalCareXp, 50, "savanna")).Bonus(perk, amount, home));

    /// <summary>
    /// On grass 10 and 15 make 25, while the guild's 7 is counted apart. For a variant each chance
    /// takes the higher value by itself: 5 and 30 against 60 and 20 become 60 and 30.
    /// </summary>
    [Fact]
    public void Breeding_chances_add_up_and_a_variant_keeps_its_better_ones()
    {
        var events = Of(
            new BreedingChance(10), new BreedingChance(15, "grass"), new BreedingChance(7, OfGuild: true),
            new VariantChance("snow", 60, 20), new VariantChance("golden", 99, 99));
        Assert.Equal([25, 10], [events.AddedBreedingChance("grass", ofGuild: false), events.AddedBreedingChance("ice", ofGuild: false)]);
        Assert.Equal(7, events.AddedBreedingChance("grass", ofGuild: true));
        Assert.Equal(new("snow", 60, 30), events.ChancesOf(new("snow", 5, 30)));
    }

    [Fact]
    public void Dust_and_donations_grow_only_during_their_events()
    {
        var events = Of(new BoosterSale(70, 150), new DonationBonus(150));
        Assert.Equal([16, 30], [events.Dust(10), events.Donation(20)]);
        Assert.Equal([10, 20], [ActiveModifiers.None.Dust(10), ActiveModifiers.None.Donation(20)]);
    }

    /// <summary>
    /// The order given here is the order in which discounts are tried.
    /// </summary>
    private static ActiveModifiers Of(params Modifier[] modifiers) => new(modifiers);
}
