/*
 * Follows two events that help with breeding, from their windows to where they take effect. One
 * makes a colour more frequent and has to list each species that has it; the other raises the
 * chance of a baby and leads to the nursery. The tests move the clock to the event, start a player
 * and click through, the last one with the player in another park when the event begins.
 */
using Halvorn.Fennic.Features.Breeding.Bonuses;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Events;

/// <summary>Rabbits find each other more easily for some days.</summary>
public sealed class SpringFeverTests : PlayTest
{
    [Fact]
    public void A_colour_that_turns_up_more_often_is_shown_on_every_species_that_has_it()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_01_me_breeding");
        game.Start(player => player.Level(9));
        game.ClosePopups();
        game.Click("Their colours");
        var popup = game.Popup<BoostedVariantsListNotification>();
        game.PictureOfProducts("event-colours");
        var products = game.Service<IProductManager>();
        // The expected list is taken from the product templates: the id ends in "_snow", the
        // rarity is above zero and the plan builds the variant "snow". The popup must have exactly
        // one entry for each.
        var snowWhite = products.GetTemplates().Where(product => $"{product.Id}".EndsWith("_snow") && product.Rarity > 0
            && product.GetExtensionData<IConstructionPlan>() is { VariantId: "snow" }).ToList();
        Assert.Equal(snowWhite.Count, popup.ListConfig.Object.FindAllBelow<BoostedVariantViewmodel>().Count());
        Assert.All(snowWhite, product => Assert.True(products.IsOffered(ProductLockReason.EventBreeding, product)));
    }

    [Fact]
    public void The_event_leads_to_the_nursery_which_tells_of_better_chances()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_02_me_love");
        game.Start(player => player.Level(9).Family(pity: 10));
        game.ClosePopups();
        game.Click("To the nursery");
        game.SeeWindow(nameof(BreedingSlotsWindow));
        game.Click("Something helps pairs just now!");
        game.Popup<BreedingBonusInfoNotification>();
        Assert.True(game.Shows("+15% chance of a baby"));
        game.Picture("event-nursery");
        game.ClosePopups();
        game.Click("Choose a pair");
        game.Click("Rabbit");
        // The choice of partners can be made only once the game asks for it, so the test waits for
        // that text before it picks the two.
        game.Until(() => game.Shows("Choose a male and a female"), "the player is asked for a pair");
        game.Choose(Gender.Male);
        game.Choose(Gender.Female);
        game.Picture("event-pair");
        // The 97% are what the pair comes to with the event's bonus and the prepared pity of 10
        // together, so a change to either moves this number.
        Assert.True(game.Shows("Chance: 97%"));
    }

    [Fact]
    public void Who_is_in_the_hospital_when_it_begins_is_led_to_the_nursery_of_his_zoo()
    {
        game.Events = true;
        game.StartServer();
        // Minus 0.02 hours are 72 seconds before the start. That leaves time to travel to the
        // hospital, and the event then has to open its window there within the 120 seconds waited
        // for below.
        game.PassUntil("19_02_me_love", hours: -0.02);
        game.Start(player => player.Level(20).Family().Park("park_zaz_rehab"));
        game.ClosePopups();
        game.Go("park_zaz_rehab");
        game.Until(() => game.Window is AddBreedingChanceEventWindow, "it begins", seconds: 120);
        game.Click("To the nursery");
        game.Answer("Go there");
        game.Arrive();
        game.SeeWindow(nameof(BreedingSlotsWindow));
    }
}
