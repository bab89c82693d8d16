/*
 * Drives the parts window of a running game and checks what the player holds and owns afterwards.
 * A test stocks the player, starts the game, chooses "Parts" from the menu and calls Open, which
 * leaves the popup of one part in front for the next click. Views reads the page that is on screen
 * at that moment, so it needs the window to be open. One test skips the window and uses a fuel can
 * through the game's services.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Features.Crafting.Consumables;
using Halvorn.Fennic.Features.Crafting.Milling;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Crafting;

/// <summary>The player puts parts together, completes them and mills them.</summary>
public sealed class PartsTests : PlayTest
{
    /// <summary>
    /// The id of a part is that of the finished animal with "_part" behind it. The views carry the
    /// same ids with "product_" in front.
    /// </summary>
    private const string Goat = "animal_goat", Parts = "animal_goat_part";

    /// <summary>
    /// Looked up anew at each access, so a list kept from before a click may be out of date. Views
    /// without a part are left out, which is why the tests may write Part! on the rest.
    /// </summary>
    private List<UserPartViewModel> Views =>
    [
        .. game.Host.World.Find<ProductPartsWindow>()!.PartsList.GetCurrentVisiblePage()!.FindAllBelow<UserPartViewModel>()
            .Where(view => view.Part is not null),
    ];

    [Fact]
    public void Full_sets_are_put_together_and_the_rest_is_completed_for_dust()
    {
        // Ten parts make one animal, so 28 goat parts give 2 goats and leave 8.
        game.Start(player => player.Stock(Parts, 28).Stock("animal_rabbit_part", 3).Stock("animal_panda_part", 2)
            .Stock("animal_lion_part", 6).Stock("animal_zebra_part", 9).Stock("deco_special_bench_forest_part", 3)
            .Balance(Currency.Dust, 50));
        game.ChooseFromMenu("Parts");
        game.PictureOfProducts("parts");
        var rarities = Views.ConvertAll(view => view.Part!.ProductTemplate.Rarity);
        Assert.Equal(rarities.OrderDescending(), rarities);
        game.Click("Decorations");
        Assert.Equal("product_deco_special_bench_forest_part", Assert.Single(Views).Part!.ProductId);
        game.Click("Animals");

        Open(Parts);
        game.Click("Put together");
        game.Popup<ConvertManyNotification>().AmountPager.SetToMax();
        game.Picture("parts-convert-many");
        game.Answer("OK");
        Assert.Equal((2, 8), (game.Held(Goat), game.Held(Parts)));

        Open(Parts);
        game.Picture("parts-detail");
        // Two of the ten parts are missing, and each costs 6 dust: 50 - 12 leaves 38.
        game.Click("CompletionPrice");
        game.Answer("Yes");
        // The restart comes before the check, so the goat and the dust must have outlasted the
        // session.
        game.Restart();
        Assert.Equal((3, 0, 50 - 2 * 6), (game.Held(Goat), game.Held(Parts), game.Balance(Currency.Dust)));
    }

    [Fact]
    public void What_is_put_together_stays_in_its_place_until_the_parts_are_sorted_anew()
    {
        const string Rabbit = "animal_rabbit_part";
        game.Start(player => player.Stock(Parts, 18).Stock(Rabbit, 12));
        game.ChooseFromMenu("Parts");
        Open(Parts);
        game.Click("Put together");
        // With 18 parts only one set is possible, so no amount is asked for, unlike with the 28
        // above.
        Assert.Equal(8, game.Held(Parts));
        game.Popup<ConvertibleDetailNotification>().Close();
        game.Run(0.5);
        // Now 8 goat parts stand before 12 rabbit parts. Sorting at once would swap them under the
        // player's finger; the click on the tab below does it.
        Assert.Equal([$"product_{Parts}", $"product_{Rabbit}"], Views.Select(static view => view.Part!.ProductId));
        game.Click("Animals");
        Assert.Equal([$"product_{Rabbit}", $"product_{Parts}"], Views.Select(static view => view.Part!.ProductId));
    }

    [Theory]
    [InlineData(100, 2), InlineData(150, 4)]
    public void Milled_parts_give_dust_and_more_of_it_during_an_event(int percent, int each)
    {
        game.Start(player => player.Stock(Parts, 3).Balance(Currency.Dust, 0));
        // A hundred percent stands for no event.
        if (percent > 100) game.BeginEvent(new BoosterSale(70, percent));
        game.ChooseFromMenu("Parts");
        Open(Parts);
        game.Click("Grind");
        var mill = game.Popup<MillCraftableNotification>();
        Assert.Equal(3, mill.SelectedAmount);
        // The mill starts with all 3 parts selected. One less means that 2 are milled and 1 stays.
        mill.AmountPager.Decrease();
        game.PictureOfProducts("parts-mill");
        game.Answer("OK");
        Assert.Equal((1, 2 * each), (game.Held(Parts), game.Balance(Currency.Dust)));

        Open(Parts);
        game.Click("Grind");
        // The last part brings a question with "Yes" instead of the popup with an amount.
        game.Answer("Yes");
        game.Run(0.5);
        Assert.Empty(Views);
        Assert.Equal(3 * each, game.Balance(Currency.Dust));
    }

    [Fact]
    public void A_consumable_works_once()
    {
        game.Start(player => player.Stock("fuel_can").Balance(Currency.Fuel, 0));
        var can = game.Service<IProductManager>().GetWarehouse().GetProduct("product_fuel_can")!;
        game.Service<IConsumablesManager>().Consume(can);
        // The can is used up by now. The second call must neither push the count below zero nor
        // add another 30 fuel.
        game.Service<IConsumablesManager>().Consume(can);
        Assert.Equal((0, 30), (can.Count, game.Balance(Currency.Fuel)));
    }

    [Fact]
    public void Parts_for_another_park_are_told_of_and_first_those_that_are_complete()
    {
        game.Start(player => player.Park("park_terra").Stock(Parts, 3).Stock("animal_python_green_part", 10).Stock("animal_clownfish_part", 2));
        game.ChooseFromMenu("Parts");
        game.PictureOfProducts("parts-elsewhere");
        Assert.Single(Views);
        // The numbers in brackets count kinds and not pieces: ten python parts and two clownfish
        // parts give 1 each. Only the python has its full ten and is named as complete.
        Assert.Equal(
            "Complete: Green tree python (Terrarium). Parts for other parks: Terrarium (1), Aquarium (1).",
            game.Host.World.Find<ProductPartsWindow>()!.Elsewhere.Content);
    }

    /// <summary>
    /// Takes the id without "product_" and needs exactly one such view on the visible page. The
    /// half second lets the window settle after an earlier popup.
    /// </summary>
    private void Open(string parts)
    {
        game.Run(0.5);
        game.Click(Views.Single(view => view.Part!.ProductId == $"product_{parts}").OccupiedState.Find<Element>()!);
        game.Popup<ConvertibleDetailNotification>();
    }
}
