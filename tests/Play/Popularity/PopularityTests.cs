/*
 * Plays prepared parks and checks their popularity: the figure the player is shown, the visitors
 * it allows, and the news about it. Two readings run through the tests. Shown is the level the
 * manager currently holds, and Counted is what it gives when asked to work out the player's own
 * park. Several tests change something by message or by play and then want both to agree, which
 * catches a step that adds or takes away the wrong share. After does this for one message at a
 * time.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Bulldozer;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Popularity;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Popularity;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Popularity;

public sealed class PopularityTests : PlayTest
{
    private IPopularityManager Manager => game.Service<IPopularityManager>();
    private IMessageBus Bus => game.Service<IMessageBus>();
    private long Shown => Manager.PopularityLevel!.Popularity;
    /// <summary>
    /// Needs are included here (ignoreNeed is false), because Shown is lowered by them too;
    /// otherwise the two could not be compared while an enclosure is in need.
    /// </summary>
    private long Counted => Manager.GetPopularityForInstance(game.Service<IInstanceManager>().Own, ignoreNeed: false);

    [Fact]
    public void The_widget_shows_the_way_to_the_next_visitor_and_thirst_costs_no_visitors()
    {
        VisitorCapacity server = null!;
        // The preparation also hands out the server's own feature, so that its result can be set
        // beside the client's further down.
        game.Start(player => server = player.Level(10).Place("deco_tree_oak", 30, 32).Feature<VisitorCapacity>());
        // The hint tested below rests on these numbers: from 50 to 51 is the 1 popularity that is
        // missing.
        Assert.Equal(new VOPopularityLevel(9, 50, 41, 51), Manager.PopularityLevel);
        // Client and server each work out the greatest number of visitors, and both must come to
        // 12.
        Assert.Equal((12, 12), (game.Service<IVisitorManager>().CalcMaxVisitors(), game.OnServer(player => server.Of(player.Park))));
        // Past the last level there is no further goal, which is expressed by 0.
        Assert.Equal(0, Manager.CalcLevel(int.MaxValue).NextLevelPopularity);

        game.Player.Point(PopularityWidget.Instance!.Visitors.ToPixels(new(24, 24)));
        game.Run(1);
        Assert.True(game.Shows("1 more popularity brings the next visitor."));
        game.Picture("popularity-widget");
        game.Click("Visitors");
        game.Run(1);
        game.Picture("popularity-info");
        game.Click("Tell me more");
        game.Run(1);
        Assert.True(game.Shows("Popularity"));
    }

    [Fact]
    public void An_enclosure_loses_a_fifth_for_any_number_of_needs_and_all_without_a_path()
    {
        game.Start(player => player.Level(20).Place("animal_lion", 29, 42).Place("animal_lion", 31, 44));
        var home = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).Single();
        // The two needs are the test's own, switched by hand, while record is the enclosure's real
        // data, whose connection to the entrance is changed directly.
        var (food, play, record) = (new Need(NeedType.Food), new Need(NeedType.Play), home.GetModule<EnclosureDataProvider>()!.Data);
        foreach (var module in new[] { food, play }) home.AddModule(module);
        var (whole, lions) = (Shown, game.Things("animal_lion").Sum(lion => lion.GetModule<IPopularityGranter>()!.Popularity));
        // Multiplying before dividing keeps the rounding in one place: lions drawing 101 would
        // give 404 / 5 = 80, so the enclosure would lose 21. Only the lions' share shrinks, and
        // the rest of the park keeps its value.
        var inNeed = whole - lions + lions * 4 / 5;

        // The elements run from left to right and build on each other: food begins, play joins it
        // without a further loss, and food ends while play still holds the value down.
        Assert.Equal([inNeed, inNeed, inNeed], [Set(food, true), Set(play, true), Set(food, false)]);
        // Play is still active when the path is cut. Its end brings nothing back as long as there
        // is no connection, and only the path restores the whole.
        Assert.Equal([whole - lions, whole - lions, whole], [Connect(false), Set(play, false), Connect(true)]);

        // The assignment inside the argument switches the need before the message is published, so
        // the count in After already sees the new state.
        long Set(Need need, bool active) =>
            After(new EnclosureNeedChangedMessage(need, need.NeedActive = active, need.NeedType, need, changePopularity: true));

        long Connect(bool connected)
        {
            // The data has to change before the message goes out, because After counts from it.
            record.ConnectedToEntrance = connected;
            return After(new EntranceConnectionChangedMessage(this, record, home));
        }
    }

    [Fact]
    public void Another_park_has_its_own_popularity_which_is_no_news()
    {
        game.Start(player => player.Level(24).In("park_terra").Place("deco_flower_moon", 48, 44));
        // Shown asks the manager at each use, so the value of the main park is kept here before he
        // leaves it.
        var main = Shown;
        game.Go("park_terra");
        Assert.True(Shown > main);
        // The figure has risen, but by a change of park and not by new visitors, so nothing may be
        // announced.
        Assert.False(game.Shows("More visitors"));
        game.Go("park_main");
        Assert.Equal(main, Shown);
    }

    [Fact]
    public void More_visitors_are_news_when_it_is_a_fifth_more_and_not_those_who_only_come_back()
    {
        game.Start(player => player.Level(10));
        Assert.False(IsNews(+60), "The gates are still closed.");
        game.Service<IUnlockManager>().UnlockFeature(UnlockableFeature.Visitors);
        Assert.False(IsNews(+10));
        Assert.True(IsNews(+60));
        // The 60 that go and return only restore what was reached before, so they are no news, and
        // neither is a loss. All three calls run only while each gives false, as || stops at the
        // first true.
        Assert.False(IsNews(-60) || IsNews(+60) || IsNews(-130));

        bool IsNews(int more)
        {
            Bus.Publish(new EntityPopularityChangedMessage(this, 0, more));
            // The answer is kept before the game runs on for another 4 seconds, so that time does
            // not affect it and the next call starts later.
            var told = game.Player.WaitUntil(() => game.Shows("More visitors"), 4);
            game.Run(4);
            return told;
        }
    }

    [Fact]
    public void Several_removals_are_told_once()
    {
        game.Start(player => player.Level(10).Place("deco_tree_oak", 30, 32).Place("deco_flower_daisy", 34, 34).Balance(Currency.Fuel, 5));
        var (before, told) = (Shown, new List<long>());
        // Subscribing after the start keeps what was published while loading out of the list.
        Bus.Subscribe<PopularityChangedMessage>(message => told.Add(message.PopularityInfo.Popularity));
        var leaving = new[] { game.Thing("deco_tree_oak", 30, 32), game.Thing("deco_flower_daisy", 34, 34) };
        Assert.True(game.Service<IPaymentManager>().ExecuteRequest(new RemoveMultipleRequest(leaving)));
        // A list of exactly one entry shows that both removals were put together, and its value
        // must already lack both objects.
        Assert.Equal([Counted], told);
        Assert.True(Shown < before);
    }

    [Fact]
    public void Whoever_leaves_or_joins_an_enclosure_in_need_changes_what_it_still_draws()
    {
        const string Rabbit = "animal_rabbit", Clover = "object_deco_grass_1";
        game.Start(player => player.Level(10).Place(Rabbit, 29, 42).Place(Rabbit, 31, 42).Baby(Rabbit, 31, 44, 60).Needing(food: 1)
            .Stock(Clover));
        // Both sums are taken before hunger sets in; draws covers the two grown rabbits and the
        // baby.
        var (whole, draws) = (Shown, game.Things(Rabbit).Sum(rabbit => rabbit.GetModule<IPopularityGranter>()!.Popularity));
        game.Pass(TimeSpan.FromMinutes(2));
        // Only the animals' share is reduced: it is taken out whole and put back as
        // Attraction.InNeed gives it.
        game.Until(() => Shown == whole - draws + Attraction.InNeed(draws), "they are hungry");

        game.Popup<AnimalGrownNotification>();
        game.Click("Grow up");
        game.Run(3);
        // The enclosure is still in need from here on. Growing up, leaving and decorating must
        // each move the figure by the reduced share, so every step is compared with a count and
        // not with a fixed number.
        Assert.Equal(Counted, Shown);
        game.Things(Rabbit)[0].GetModule<AnimalDataProvider>()!.CommitEntityRemoval(duplicateRemoval: false);
        Assert.Equal(Counted, Shown);
        game.Build(Clover, 33, 45);
        Assert.Equal(Counted, Shown);
        game.Thing(Clover).GetModule<EnclosureDecoDataProvider>()!.CommitEntityRemoval(duplicateRemoval: false);
        Assert.Equal(Counted, Shown);
    }

    /// <summary>What is followed step by step must be what a new count would give.</summary>
    private long After<T>(T message) where T : class, IMessage
    {
        // The message is published first and the comparison follows at once, without running the
        // game, so subscribers must have finished their work within Publish.
        Bus.Publish(message);
        Assert.Equal(Counted, Shown);
        return Shown;
    }

    /// <summary>
    /// A need whose state changes only when the test sets it or ResetNeed clears it.
    /// UpdateSimulation is empty, so passing time cannot switch it on or off between two checks.
    /// </summary>
    private sealed record Need(NeedType NeedType) : INeedModule, IGameEntityModule
    {
        public bool IsHandlingNeed { get; set; }

        public void ResetNeed(int duration, bool addedAnimalToSharedEnclosure) => NeedActive = false;

        public void UpdateSimulation() { }

        public GameEntity Owner { get; set; } = null!;
        public bool NeedActive { get; set; }
    }
}
