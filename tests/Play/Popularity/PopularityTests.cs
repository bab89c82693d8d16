using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Simulation;
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Tests.Play.Popularity;

public sealed class PopularityTests : PlayTest
{
    private IPopularityManager Manager => game.Service<IPopularityManager>();
    private IMessageBus Bus => game.Service<IMessageBus>();
    private long Shown => Manager.PopularityLevel!.Popularity;

    [Fact]
    public void The_widget_shows_the_way_to_the_next_visitor_and_thirst_costs_no_visitors()
    {
        VisitorCapacity server = null!;
        game.Start(player => server = player.Level(10).Place("deco_tree_oak", 30, 32).Feature<VisitorCapacity>());
        Assert.Equal(new VOPopularityLevel(9, 50, 41, 51), Manager.PopularityLevel);
        Assert.Equal((12, 12), (game.Service<IVisitorManager>().CalcMaxVisitors(), game.OnServer(player => server.Of(player.Park))));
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
        var (food, play, record) = (new Need(NeedType.Food), new Need(NeedType.Play), home.GetModule<EnclosureDataProvider>()!.Data);
        foreach (var module in new[] { food, play }) home.AddModule(module);
        var (whole, lions) = (Shown, game.Things("animal_lion").Sum(lion => lion.GetModule<IPopularityGranter>()!.Popularity));
        var inNeed = whole - lions + lions * 4 / 5;

        Assert.Equal([inNeed, inNeed, inNeed], [Set(food, true), Set(play, true), Set(food, false)]);
        Assert.Equal([whole - lions, whole - lions, whole], [Connect(false), Set(play, false), Connect(true)]);

        long Set(Need need, bool active) =>
            After(new EnclosureNeedChangedMessage(need, need.NeedActive = active, need.NeedType, need, changePopularity: true));

        long Connect(bool connected)
        {
            record.ConnectedToEntrance = connected;
            return After(new EntranceConnectionChangedMessage(this, record, home));
        }
    }

    [Fact]
    public void Another_park_has_its_own_popularity_which_is_no_news()
    {
        game.Start(player => player.Level(24).In("park_terra").Place("deco_flower_moon", 48, 44));
        var main = Shown;
        game.Go("park_terra");
        Assert.True(Shown > main);
        Assert.False(game.Shows("More visitors"));
        game.Go("park_main");
        Assert.Equal(main, Shown);
    }

    [Fact]
    public void Several_removals_are_told_once_even_if_the_last_grants_nothing()
    {
        game.Start(player => player.Level(10).Place("deco_tree_oak", 30, 32));
        var (before, told) = (Shown, new List<long>());
        Bus.Subscribe<PopularityChangedMessage>(message => told.Add(message.PopularityInfo.Popularity));
        Bus.Publish(new EntityRemovingMessage(this, game.Thing("deco_tree_oak", 30, 32), recalcPopularity: false));
        Bus.Publish(new EntityRemovingMessage(this, game.Thing("building_ticket_office"), recalcPopularity: true));
        Assert.Equal([before - 5], told);
    }

    /// <summary>What is followed step by step must be what a new count would give.</summary>
    private long After<T>(T message) where T : class, IMessage
    {
        Bus.Publish(message);
        Assert.Equal(Manager.GetPopularityForInstance(game.Service<IInstanceManager>().Own, ignoreNeed: false), Shown);
        return Shown;
    }

    private sealed record Need(NeedType NeedType) : INeedModule, IGameEntityModule
    {
        public bool IsHandlingNeed { get; set; }

        public void ResetNeed(int duration, bool addedAnimalToSharedEnclosure) => NeedActive = false;

        public void UpdateSimulation() { }

        public GameEntity Owner { get; set; } = null!;
        public bool NeedActive { get; set; }
    }
}
