/*
 * Clicks on conditions as a player would on a task and checks where that leads: to a window, a
 * product, a pin, a spot in the park or a question about another park. One test runs through the
 * table in Ways, park by park; the others follow single journeys in more detail. Most clicks call
 * OnClick on a condition read from text, while ClickRow goes through the real row in the window of
 * the tasks.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Conditions.Animals;
using Halvorn.Fennic.Progress.Conditions.Breeding;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Npcs;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using static Halvorn.Tests.Play.Animals.PreparedAnimals;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;
using Text = Halvorn.Engine.Canvas.Widgets.Text;

namespace Halvorn.Tests.Play.Conditions;

/// <summary>Where a click on what a task or a trophy asks for leads.</summary>
public sealed class LeadTests : PlayTest
{
    private const string Main = "park_main", Bay = "park_zaz_ocean", Desert = "enclosure_steppe_small";

    /// <summary>What the player has to see after the click in the window of the tasks.</summary>
    private static readonly (string Park, string Condition, string Sight)[] Ways =
    [
        (Main, "BuildingBuiltCondition target=5", "Lemonade stand"),
        (Main, "AnimalInParkCondition object_id=animal_deer", "Fallow deer"),
        (Main, "AnimalNeedFulfilledCondition animal_id=animal_deer", "Fallow deer"),
        (Main, "WindowClosedCondition window_type=PremiumAccountWindow", "The keys of the estate"),
        (Main, "AnimalBuiltCondition category=jungle", "Scarlet macaw"),
        (Main, "EnclosureObjectBuiltCondition object_type=Lair", "Straw hut"),
        (Main, "EnclosureObjectBuiltCondition object_type=Lair meant_for=steppe", "Sand burrow"),
        (Main, "BreedingsStartedCondition", "Choose a pair"),
        (Main, "AnimalHealedCondition", "another park: Animal Hospital"),
        (Main, "AnimalBuiltCondition category=nocta", "another park: Night House. It isn't open"),
        (Main, "SeasonPassQuestionsAnsweredCondition", "open with a task at level 22"),
        (Bay, "AnimalBuiltCondition category=steppe", "another park: The Old Zoo"),
        (Bay, "BuildingBuiltCondition sub_type=treasure_chest", "another park: The Old Zoo"),
        (Bay, "AnimalNeedFulfilledCondition animal_id=animal_fennec", "another park: The Old Zoo"),
        (Bay, "BuildingBuiltCondition sub_type=transport", "Balloon station"),
        (Bay, "NpcsCollectedCondition", "another park: The Old Zoo"),
        (Hospital, "AnimalsInParkCondition target=10", "another park: The Old Zoo"),
        (Hospital, "BreedingsStartedCondition", "another park: The Old Zoo"),
        (Hospital, "EnclosureObjectBuiltCondition object_type=Lair", "another park: The Old Zoo"),
        (Hospital, "EnclosureExtendedCondition", "another park: The Old Zoo"),
        (Hospital, "MoneyCollectedFromStoreCondition", "another park: The Old Zoo"),
        (Hospital, "AnimalHealedCondition", "Fallow deer"),
    ];

    [Fact]
    public void A_click_leads_to_what_is_asked_for_or_to_the_park_that_has_it()
    {
        // The two other parks are given to the player, so a click can lead there; the Night House
        // is not, and its row in Ways expects to be told that it isn't open. The guest has to be
        // placed before the line that reads Guests[0].
        game.Start(player => player.Level(21).Features("achievements").Furnished(MeadowX, MeadowY, "animal_rabbit")
            .Enclosure(Desert, 40, 28, "animal_fennec").Place(PreparedPairs.Nursery, 28, 28).Park(Bay).Park(Hospital)
            .Place("npc_grandpa", 0, 0).With(static player => player.Get<GuestBook>().Guests[0].RewardCooldown = player.Now)
            .Stored("animal_deer", new AnimalUserProductInfo { IsRehab = true }));
        var wrong = new List<string>();
        // GroupBy keeps the order of Ways, so the rows of the first park, where the player starts,
        // come before any journey, and each park is travelled to at most once.
        foreach (var park in Ways.GroupBy(static way => way.Park))
        {
            if (park.Key != Main) game.Go(park.Key);
            foreach (var (_, condition, sight) in park)
            {
                game.ChooseFromMenu("Tasks");
                game.SeeWindow(nameof(TaskWindow));
                ((ITaskCondition)ConditionHands.Read(Entry.Parse(condition))).OnClick();
                game.Run(1.5);
                // A sight also counts when some text merely contains it, so the table can hold a
                // fragment such as "another park: The Old Zoo". Misses are collected, and one run
                // names them together.
                if (!game.Shows(sight) && !game.Host.World.FindAll<Text>().Any(text => text.Content.Contains(sight)))
                    wrong.Add($"In {park.Key}, {condition} doesn't lead to \"{sight}\"");
                // Whatever the click opened has to go before the menu is used for the next row.
                // Some clicks leave no window behind, hence the check for null.
                game.ClosePopups();
                if (game.Window is not null) game.CloseWindow();
            }
        }
        ContentTests.AssertNo(wrong);
    }

    [Fact]
    public void Who_is_asked_for_turtles_is_brought_to_where_they_live()
    {
        game.Story = true;
        game.Start(player => player.Level(33).FinishedBefore("quest_73_turtles").In(Bay).Place(PreparedPairs.Nursery, 28, 28));
        // What greets the player at the start is cleared away first, the level window included, so
        // that the menu can be reached.
        game.ClosePopups();
        game.SeeWindow(nameof(ZazLevelWindow));
        game.CloseWindow();
        game.ClosePopups();
        // The nursery was placed in the bay and the player isn't there yet, so this click first
        // asks and travels, and then opens the breeding slots.
        ClickRow<AnimalsBredCondition>();
        game.Answer("Go there");
        game.Arrive();
        game.SeeWindow(nameof(BreedingSlotsWindow));
        game.Picture("lead-turtles-nursery");
        game.CloseWindow();
        // Now the player is in the right park, and the row about owning the animal opens the shop
        // without a question.
        ClickRow<AnimalInParkCondition>();
        game.SeeWindow(nameof(ShopWindow));
        game.PictureOfProducts("lead-turtles-shop");
        Assert.NotNull(game.Card("animal_turtle_sea"));
    }

    [Fact]
    public void Who_is_asked_for_what_lives_in_a_park_that_he_has_yet_to_buy_is_shown_the_map()
    {
        // The player has the map and a transport building but hasn't been given the bay, so the
        // answer offered is the world map and not a journey.
        game.Start(player => player.Level(26).Features("worldmap").Place("building_transport", 28, 28));
        ((ITaskCondition)ConditionHands.Read(Entry.Parse("AnimalInParkCondition object_id=animal_sea_lion"))).OnClick();
        game.Answer("World map");
        game.SeeWindow(nameof(WorldMapWindow));
        game.Click("Coral Bay");
        game.Picture("lead-map");
    }

    [Fact]
    public void Who_is_to_extend_an_enclosure_is_shown_one_that_has_room()
    {
        game.Start(player =>
        {
            player.WithoutEnclosures().Enclosure(Desert, 40, 28).Enclosure("enclosure_grass_small", 28, 40);
            // Two daisies stand on each of the four sides of the steppe enclosure, at y 25 and 37
            // and at x 37 and 49, while the grass enclosure is left free. The blocked one was
            // placed first, so simply taking the first enclosure would fail the test.
            foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(41, 25), (45, 25), (41, 37), (45, 37), (37, 29), (37, 33), (49, 29), (49, 33)])
                player.Place("deco_flower_daisy", x, y);
        });
        // Stays null if no FocusMessage comes, and then the comparison below fails.
        Cell? shown = null;
        game.Service<IMessageBus>().Subscribe<FocusMessage>(message => shown = message.Cell);
        ((ITaskCondition)ConditionHands.Read(Entry.Parse("EnclosureExtendedCondition"))).OnClick();
        Assert.Equal(game.Thing("enclosure_grass_small").Spatial.CenterCell, shown);
    }

    /// <summary>The shop opens under the pointer, with its categories.</summary>
    [Fact]
    public void A_double_click_on_a_task_leads_to_the_same_shelf()
    {
        game.Story = true;
        // The stock is emptied so that nothing stored can draw the click to the warehouse instead
        // of the shop.
        game.Start(player => player.Level(2).FinishedBefore("quest_06_company").With<Stock>(static stock => stock.Stacks.Clear()));
        game.ClosePopups();
        // The point is worked out once, before the first click. The second click comes 0.1 seconds
        // later at the same place and hits whatever is under the pointer by then, yet a card must
        // still be selected.
        var row = game.SpotOn(game.Host.World.Find<TaskPreviewConditionViewModel>()!.Object.Find<Element>()!)!.Value;
        game.Player.Click(row);
        game.Run(0.1);
        game.Player.Click(row);
        game.SeeWindow(nameof(ShopWindow));
        Assert.Contains(game.Cards, static card => card.Item is { IsSelected: true });
    }

    [Fact]
    public void A_click_that_leads_to_a_pin_closes_the_menu_that_hides_it()
    {
        game.Start(player => player.Level(5).Place("deco_bench_wood", 34, 30));
        game.Click(game.Thing("deco_bench_wood", 34, 30));
        // With the menu of the bench open there is no pin to be found, so the pins at the end are
        // owed to the click.
        Assert.Empty(game.Host.World.FindAll<Pin>());
        ((ITaskCondition)ConditionHands.Read(Entry.Parse("MoneyCollectedFromStoreCondition"))).OnClick();
        game.Run(1);
        Assert.NotEmpty(game.Host.World.FindAll<Pin>());
    }

    /// <summary>In the window of the tasks.</summary>
    private void ClickRow<TCondition>() where TCondition : ICondition
    {
        game.ChooseFromMenu("Tasks");
        game.SeeWindow(nameof(TaskWindow));
        game.Click("A hundred years of patience");
        // The search is kept to the rows inside the open window. First throws if the chosen task
        // has no condition of the wanted type.
        game.Click(game.Window!.Object.FindAllBelow<ConditionViewModel>().First(row => row.Condition is TCondition).Object.Find<Element>()!);
    }
}
