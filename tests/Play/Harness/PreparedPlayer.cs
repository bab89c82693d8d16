using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Enclosures.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures.Objects;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Triggers;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Fennic.Server.Features.Warehouse;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Harness;

/// <summary>
/// Says where a test begins. It changes the player on the server, with the server's own code, before the game logs in.
/// <code>
/// game.Start(player => player.Level(12).Coins(5000).Stock("deco_flower_daisy", 4).Place("animal_rabbit", 29, 42));
/// </code>
/// What only one feature needs is an extension in that feature's folder, written with <see cref="With"/>.
/// </summary>
public sealed class PreparedPlayer
{
    private readonly Player player;
    private readonly IServiceProvider server;

    internal PreparedPlayer(Player player, IServiceProvider server) => (this.player, this.server) = (player, server);

    /// <summary>He has just reached it, and has none of the rewards on the way.</summary>
    public PreparedPlayer Level(int level) => With<Experience>(experience =>
        (experience.Level, experience.Xp) = (level, Feature<Tables>().Read<LevelRow>("levels").Single(row => row.Level == level).NeededXp))
        .With<TriggerHistory>(history => history.Retired.UnionWith(
            from trigger in Feature<Tables>().Read<Trigger>("triggers")
            where trigger.Conditions.Any(condition => IsLevel(condition) && condition.Whole("target") <= level)
                && trigger.Conditions.All(condition => IsLevel(condition) || condition.Type == "NotInDialogueCondition")
            select trigger.Id));

    public PreparedPlayer Coins(long amount) => Balance(Currency.Default, amount);

    public PreparedPlayer Diamonds(long amount) => Balance(Currency.Premium, amount);

    public PreparedPlayer Balance(Currency currency, long amount) => With<Wallet>(wallet => wallet[currency] = amount);

    /// <summary>More pieces in the warehouse, as good as new.</summary>
    /// <param name="thing">"deco_flower_daisy" or "product_deco_flower_daisy".</param>
    /// <param name="count">How many.</param>
    public PreparedPlayer Stock(string thing, int count = 1) => With<Stock>(stock =>
        stock.Add(Feature<Catalogue>()[thing.StartsWith("product_") ? thing : $"product_{thing}"].Id, count, player.Now));

    /// <summary>Parts of the game that are open to him.</summary>
    public PreparedPlayer Features(params string[] features) =>
        With(_ => Array.ForEach(features, feature => Feature<Unlocks>().UnlockFeature(player, feature)));

    /// <summary>Tasks that he has behind him, without their rewards.</summary>
    public PreparedPlayer Finished(params string[] tasks) => With<FinishedTasks>(finished =>
        finished.Redeemed.UnionWith(tasks.Select(task => Feature<TaskTemplates>()[task].Id)))
        .With<TriggerHistory>(history => history.Retired.UnionWith(tasks.Select(task => $"trigger_{task}")));

    /// <summary>The whole story up to this task, which comes next. What other threads of it would go on with is done as well.</summary>
    public PreparedPlayer FinishedBefore(string task)
    {
        var story = Feature<TaskTemplates>().Rows.Where(row => row.Type == TaskType.Task).ToList();
        var next = story.FindIndex(row => row.Id == task);
        return Finished([.. story.Take(next).Concat(story.Skip(next + 1).Where(row => row.After.All(before => before != task))).Select(row => row.Id)]);
    }

    public PreparedPlayer Statistic(string name, double value) => With<PlayerStatistics>(statistics => statistics[name] = value);

    /// <summary>A park that he may enter.</summary>
    public PreparedPlayer Park(string park) => With<OwnParks>(parks => parks.Unlocked.Add(Feature<ParkTemplates>()[park].Id));

    /// <summary>He has been to this park, and what is placed from here on stands in it. The game begins in the main park as ever.</summary>
    public PreparedPlayer In(string park)
    {
        if (player.ParkOf(park) is null) Feature<StartParks>().Create(player, park);
        return Park(park).With<OwnParks>(parks => parks.Current = park);
    }

    /// <summary>
    /// A finished thing with its lower left corner on a cell, whether it fits or not. Animals and what they use belong to the enclosure
    /// there. In the main park the cells from 28 28 to 35 35 are free, and the empty meadow reaches from 27 40 to 34 47.
    /// </summary>
    public PreparedPlayer Place(string template, int x, int y, int rotation = 0)
    {
        var (kind, park) = (KindOf(template), player.Park);
        kind.Place(player, park, template, x, y, rotation);
        switch (kind)
        {
            case AnimalKind: park.Animals[^1].EnclosureInstanceId = EnclosureAt(x, y); break;
            case EnclosureObjectKind: park.EnclosureObjects[^1].EnclosureInstanceId = EnclosureAt(x, y); break;
            case EnclosureDecoKind: park.EnclosureDecos[^1].EnclosureInstanceId = EnclosureAt(x, y); break;
        }
        return this;
    }

    /// <summary>
    /// The same in a state of its own: <c>Place&lt;Building&gt;("building_waste_bin_small", 30, 32, bin => bin.CurrentWaste = 7)</c>.
    /// </summary>
    internal PreparedPlayer Place<T>(string template, int x, int y, Action<T> change) where T : ParkObject =>
        Place(template, x, y).With(_ => change(player.Park.All<T>()[^1]));

    /// <summary>No plant that stands in the park by now asks for water today.</summary>
    public PreparedPlayer Watered() =>
        With(_ => player.Park.Decorations.ForEach(plant => plant.WaterTime += TimeSpan.FromDays(1)));

    /// <summary>The park has no debris, and so none of its pins. The main park begins without any.</summary>
    public PreparedPlayer Cleared() => With(_ => player.Park.Debris.Clear());

    /// <summary>The park has no enclosure that would ask for an animal.</summary>
    public PreparedPlayer WithoutEnclosures() => With(_ => player.Park.Enclosures.Clear());

    /// <summary>Changes one of his documents.</summary>
    internal PreparedPlayer With<T>(Action<T> change) where T : class, new() => With(_ => change(player.Get<T>()));

    /// <summary>Anything else.</summary>
    internal PreparedPlayer With(Action<Player> change)
    {
        change(player);
        return this;
    }

    /// <summary>One of the server's features, or its tables.</summary>
    internal T Feature<T>() where T : class => server.GetRequiredService<T>();

    private IObjectKind KindOf(string template) =>
        FeatureIndex.Features.Select(server.GetRequiredService).OfType<IObjectKind>()
            .FirstOrDefault(kind => kind.Find(template) is not null)
        ?? throw new ArgumentException($"There is no \"{template}\" to place.");

    private string EnclosureAt(int x, int y) =>
        player.Park.Enclosures.FindLast(home => Feature<EnclosureContents>().CellsOf(player.Park, home).Contains(Cell.GetCell(x, y)))?.Id
        ?? throw new ArgumentException($"There is no enclosure at {x} {y}.");

    private static bool IsLevel(Entry condition) => condition.Type == "LevelReachedCondition";

    private sealed record LevelRow(int Level, long NeededXp);
}
