/*
 * Calls the server's breeding services directly, without a click in the game, and checks what they
 * refuse and what comes of a pair. Family prepares a nursery and two rabbits; Begin and Finish
 * start and end a breeding of these two in the slot that SlotOf finds. Draw skips the start and
 * writes breeding, seed and counters into the player itself, so that one outcome depends on one
 * seed. Finish gives the answer as JSON text, in which the tests look for pieces such as
 * "success":true.
 */
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Breeding;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Json;
using Halvorn.Tests.Play.Events;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Breeding;

/// <summary>What the server makes sure of, whatever a game says.</summary>
public sealed class NurseryTests : PlayTest
{
    private Nurseries Nurseries => game.Server.Services.GetRequiredService<Nurseries>();

    [Fact]
    public void Only_a_pair_that_may_breed_does_and_it_stays_until_it_is_over()
    {
        game.Start(player => player.Level(9).Coins(1000).Family());
        game.NeedNotAgree("The game has not been told of this breeding.");
        var (animals, price) = (game.Server.Services.GetRequiredService<AnimalKind>(), new BalancePrice(19));
        var (male, female, home, slot) = game.OnServer(player => (
            player.Park.Animals[0].Id, player.Park.Animals[1].Id, player.Park.Enclosures[0].Id, SlotOf(player).Id));
        // Each of these four calls has one thing wrong: a price of 1 instead of 19, the slot's id
        // in place of the enclosure's, the male as both parents, and a finish before anything has
        // begun. The same ids with the right price are accepted further down, so the refusals
        // can't come from the preparation.
        game.Refuses("price", player => Nurseries.BreedingStart(player, home, male, female, slot, new BalancePrice(1)));
        game.Refuses("no pair", player => Nurseries.BreedingStart(player, slot, male, female, slot, price));
        game.Refuses("NoAnimals", player => Nurseries.BreedingStart(player, home, male, male, slot, price));
        game.Refuses("Nobody", player => Nurseries.BreedingFinished(player, slot));

        game.OnServer(player => Nurseries.BreedingStart(player, home, male, female, slot, price));
        game.Refuses("not there yet", player => Nurseries.BreedingFinished(player, slot));
        // While the pair is breeding, its slot is taken, and neither of the two may be collected
        // or change its gender.
        game.Refuses("NoFreeSlots", player => Nurseries.BreedingStart(player, home, male, female, slot, price));
        game.Refuses("is breeding", player => animals.CollectAnimalFromEnclosure(player, new() { [female] = male }));
        game.Refuses("is breeding", player => animals.ChangeAnimalGender(player, male));
        game.Refuses("not for sale", player => Nurseries.UnlockBreedingSlot(player, male, $"{PreparedPairs.Nursery}_slot_1", price));
    }

    [Fact]
    public void The_dice_are_cast_at_the_start_and_fall_the_same_however_often_one_asks()
    {
        game.Start(player => player.Level(9).Family());
        game.NeedNotAgree("The game has not been told of these breedings.");
        var drawn = Enumerable.Range(1, 60).Select(Draw).ToList();
        // Draw sets seed and counters afresh, so a second round over the seeds 1 to 60 must give
        // the same texts in the same order.
        Assert.Equal(drawn, Enumerable.Range(1, 60).Select(Draw));
        // The range is wide because the seeds merely sample the chance: 25 to 47 of 60 is about 42
        // to 78 percent.
        Assert.InRange(drawn.Count(outcome => outcome.Contains("\"success\":true")), 25, 47);
        Assert.Contains(drawn, outcome => outcome.Contains("animal_rabbit_"));
        Assert.Contains(drawn, outcome => outcome.Contains("\"is_shiny\":true"));

        game.RunEvent(new BreedingFavour(Chance: 100, Babies: 2, EnclosureType: "grass"));
        // Splitting at the key gives one piece more than there are keys, so two babies make three
        // pieces and 3 - 1 = 2. An outcome without success must name no product at all.
        Assert.All(Enumerable.Range(1, 20).Select(Draw), outcome =>
            Assert.Equal(outcome.Contains("\"success\":true") ? 2 : 0, outcome.Split("product_template_id").Length - 1));
    }

    /// <summary>It was on when he paid for them, and he has been told of it.</summary>
    [Fact]
    public void What_an_event_promises_a_pair_holds_also_when_the_player_fetches_the_young_after_its_end()
    {
        // Both events promise two babies, but the second is for the savanna, while the pair has
        // its shelter on grass. Two babies after a day therefore speak for the event under which
        // the pair began.
        game.AddRows(
            "events", "twins\tBreedingEvent\t03-02\t1\t0\tbaby_amount=2 chance=100\tTwins\tZwillinge",
            "next\tBreedingEvent\t03-03\t1\t0\tbaby_amount=2 chance=100 enclosure_type=savanna\tNext\tNächste");
        game.Events = true;
        game.Start(player => player.Level(9).Coins(1000).Family());
        game.NeedNotAgree("The game has not been told of this breeding.");
        game.OnServer(Begin);
        game.Pass(TimeSpan.FromDays(1));
        game.Run(4);
        Assert.Equal(2, game.OnServer(Finish).Split("product_template_id").Length - 1);
    }

    /// <summary>He has read that they are certain to have young, and may have paid for that.</summary>
    [Fact]
    public void A_pair_keeps_the_chance_that_it_began_with_when_another_of_its_kind_has_young_first()
    {
        game.Start(player => player.Level(9).Coins(1000).Family(pity: 28));
        game.NeedNotAgree("The game has not been told of this breeding.");
        game.OnServer(Begin);
        game.Pass(TimeSpan.FromHours(1));
        var outcome = game.OnServer(player =>
        {
            // The tally is raised and the seed replaced after Begin but before Finish, which is
            // the time in which a chance not kept from the start could go wrong.
            player.Get<PlayerStatistics>().Raise(Tallies.Bred("animal_rabbit", "park_main", 1));
            // Next(100) gives 0 to 99, so this takes the first seed from 1 to 100 whose first roll
            // is 91 to 99. With so high a roll, a success shows that the chance was not lowered.
            player.Get<BreedingDice>().Seeds[SlotOf(player).Id] =
                Enumerable.Range(1, 100).First(static seed => new Random(seed).Next(100) > 90);
            return Finish(player);
        });
        Assert.Contains("\"success\":true", outcome);
    }

    /// <summary>What comes of a pair for which the dice have been cast so.</summary>
    private string Draw(int seed) => game.OnServer(player =>
    {
        var (park, slot) = (player.Park, SlotOf(player));
        // BreedingTime is set to the present, and BreedingFinished accepts that at once, whereas
        // it refuses straight after a BreedingStart.
        slot.CurrentBreeding = new()
        {
            EnclosureId = park.Enclosures[0].Id, MaleId = park.Animals[0].Id, FemaleId = park.Animals[1].Id, BreedingTime = player.Now,
        };
        player.Get<BreedingDice>().Seeds[slot.Id] = seed;
        // Family leaves a bonus of 100 by default, which would hide the dice. Both counters are
        // set before each finish, so that no draw depends on what an earlier one has left.
        var counters = player.Get<PlayerStatistics>();
        (counters["animal_rabbit_breeding_bonus"], counters["animal_rabbit_shiny_chain"]) = (0, 50);
        return Finish(player);
    });

    /// <summary>
    /// Relies on Pair placing the male before the female, and on 19 being the price that the server
    /// expects.
    /// </summary>
    private object Begin(Fennic.Server.Player player) => Nurseries.BreedingStart(
        player, player.Park.Enclosures[0].Id, player.Park.Animals[0].Id, player.Park.Animals[1].Id, SlotOf(player).Id, new BalancePrice(19));

    private string Finish(Fennic.Server.Player player) => $"{Wire.Element(Nurseries.BreedingFinished(player, SlotOf(player).Id))}";

    /// <summary>
    /// Takes the first slot of the first building that has any, and fails if the player was
    /// prepared without a nursery.
    /// </summary>
    private static BreedingSlot SlotOf(Fennic.Server.Player player) =>
        player.Park.Buildings.Find(building => building.BreedingSlots is not null)!.BreedingSlots![0];
}
