/*
 * Presses buttons on several debug pages and compares what the game's services report before and
 * after. The constructor sets the tester flag, so a test only has to start the game, with a
 * prepared player where it needs more than the default one. The tests on gifts, construction and
 * the warehouse also restart the game and ask again, which shows that the change outlasts the
 * session. The test on crowds leaves pictures as its result.
 */
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Debug;

/// <summary>The pages by which a tester changes the park and its player.</summary>
public sealed class ParkPagesTests : PlayTest
{
    private const string Store = "building_store_ice_large";

    /// <summary>
    /// Counted afresh at each read, so a test that needs the earlier number has to keep it in a
    /// local.
    /// </summary>
    private int Decorations => game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.DECORATIONS).Count();
    /// <summary>
    /// Adds up the items in the stacks, not the stacks: three benches in one stack count as three.
    /// Only so can the stock rise by exactly the number of decorations moved.
    /// </summary>
    private int Stock => game.Service<IProductManager>().GetWarehouse().GetProductsUnfiltered().Sum(static stack => stack.Count);

    /// <summary>
    /// The flag has to be set before Start. xUnit creates a new instance for each test, so it holds
    /// for them all.
    /// </summary>
    public ParkPagesTests() => game.Tester = true;

    [Fact]
    public void What_a_tester_is_given_lasts()
    {
        game.Start();
        game.OpenPage("Cheats");
        game.Press("Grant 1000 XP");
        game.Press("Grant 100 Diamonds");
        game.Run(1);
        game.Picture("debug-gifts");
        AssertGiven();
        game.ClosePanel();
        game.Restart();
        AssertGiven();

        // Runs before and after the restart. The experience must be exactly 1000, so the player
        // began with none; for diamonds there is only a lower bound, the 100 granted and at least
        // 20 from elsewhere.
        void AssertGiven()
        {
            Assert.Equal(1000, game.Xp);
            Assert.True(game.Service<IUserLevelProvider>().Level!.Level > 1);
            Assert.True(game.Diamonds >= 120);
        }
    }

    [Fact]
    public void A_long_construction_is_over_after_a_leap_in_time()
    {
        game.Start(static player => player.Level(8).Stock(Store));
        game.Build(Store, 28, 30);
        // Makes sure that there is a construction to skip; otherwise the later checks would pass
        // without any leap in time.
        Assert.True(IsBuilding());
        game.OpenPage("Cheats");
        game.Press("Skip 8h");
        game.ClosePanel();
        game.Run(5);
        game.Picture("debug-skipped");
        // The state is read only after this click, so the test covers the leap and the click
        // together, not the leap alone.
        game.ClickPin(game.Thing(Store));
        Assert.False(IsBuilding());
        game.Restart();
        Assert.False(IsBuilding());

        // Looks the store up at each call, so it also works on the game that runs after the
        // restart.
        bool IsBuilding() => game.Thing(Store).GetModule<BuildingDataProvider>()!.UnderConstruction;
    }

    [Fact]
    public void All_that_waits_in_the_park_is_collected_at_once()
    {
        game.Start();
        // The park must have a thirsty plant to begin with, or its absence at the end would prove
        // nothing.
        Assert.Contains(Plants(), static plant => plant.Thirsty);
        game.OpenPage("UserInfo");
        game.Press("Click all pins");
        game.Run(2);
        game.Picture("debug-collected");
        Assert.DoesNotContain(Plants(), static plant => plant.Thirsty);

        IEnumerable<DecorationDataProvider> Plants() => game.Service<IInstanceManager>().Own.EntityManager
            .GetEntitiesOfType(GameEntityTypeZaz.DECORATIONS).Select(static entity => entity.GetModule<DecorationDataProvider>()!);
    }

    [Fact]
    public void All_decorations_go_to_the_warehouse_if_the_tester_says_yes()
    {
        game.Start();
        var (standing, stock) = (Decorations, Stock);
        Assert.True(standing > 0);
        game.OpenPage("Park Management");
        game.Press("Move all decorations to warehouse");
        game.Until(() => game.Shows("Yes"), "the question");
        game.Picture("debug-question");
        game.Click("No");
        game.Run(1);
        // After "No" both numbers must be as before. The page is then opened anew to get the
        // question a second time.
        Assert.Equal((standing, stock), (Decorations, Stock));

        game.OpenPage("Park Management");
        game.Press("Move all decorations to warehouse");
        game.Until(() => game.Shows("Yes"), "the question again");
        game.Click("Yes");
        game.Run(1);
        game.Picture("debug-no-decorations");
        // Each decoration becomes one item in the warehouse: with 12 standing and 5 in stock the
        // result would be 0 and 17.
        Assert.Equal((0, stock + standing), (Decorations, Stock));
        game.Restart();
        Assert.Equal((0, stock + standing), (Decorations, Stock));
    }

    [Fact]
    public void Visitors_come_at_a_word()
    {
        game.Visitors = true;
        game.Start();
        game.OpenPage("Visitors");
        // Taken just before the button is pressed. The check below wants exactly 20 more, so it
        // also relies on nobody else coming or leaving during the second that runs.
        var before = Visitors();
        game.Fill("Count:", "20");
        game.Press("Spawn Visitors");
        game.Run(1);
        game.Picture("debug-visitors");
        Assert.Equal(before + 20, Visitors());

        // An entity counts as a visitor if it has a mood module.
        int Visitors() => game.Service<IInstanceManager>().Own.EntityManager.GetEntities()
            .Count(static entity => entity.HasModule<VisitorMoodModule>(out _));
    }

    [Fact]
    public void The_ways_of_animals_are_drawn_into_the_park()
    {
        game.Start(static player => player
            .Place("enclosure_steppe_small", 28, 28).Place("animal_fennec", 29, 29).Place("animal_fennec", 33, 33).Place("object_trough_steppe", 30, 31));
        game.LookAt(23, 30);
        game.OpenPage("CROWDIX");
        game.Press("> Visualization");
        game.Press("Cycle NavGrid Cells");
        game.Press("Toggle NavGrid Gradient");
        game.Picture("debug-crowd-cells");
        // The second press moves on to the next cell view, while the second press on the gradient
        // takes back the first.
        game.Press("Cycle NavGrid Cells");
        game.Press("Toggle NavGrid Gradient");
        foreach (var view in (string[])["Dynamic Cost", "External Influence", "Character Orientation", "Barricades", "Actor bounds", "NavSeeds"])
            game.Press($"Toggle {view}");
        game.Run(5);
        game.Picture("debug-crowd-bodies");
        // The tracker is reached from the level above, so the visualization menu has to be left
        // first.
        game.Press("< Back");
        game.Press("> Tracker");
        game.Picture("debug-crowd-trackers");
    }
}
