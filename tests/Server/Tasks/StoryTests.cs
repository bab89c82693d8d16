/*
 * Checks the game's tables against one another: Story picks the task rows, and the tests compare
 * them with what buildings, decorations, enclosures, parks and species offer at the level of a
 * task. Supply turns one condition into a number by way of Houses, Decorations and Animals, and
 * Animals needs Houses again because a building can open a park. One test does use a player, and
 * grants him the actions of the whole story in turn.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Tasks;

namespace Halvorn.Tests.Server.Tasks;

/// <summary>Whoever gets a task of the story can do it at that level, whatever he has done before.</summary>
public sealed class StoryTests : TestServer
{
    /// <summary>How many levels may go by without a new task of the story.</summary>
    private const int LongestPause = 2;

    private Tables Tables => Feature<Tables>();
    private IReadOnlyList<TaskRow> Story => [.. Feature<TaskTemplates>().Rows.Where(row => row.Type is TaskType.Task or TaskType.ZazLevel)];

    [Fact]
    public void What_a_task_asks_for_is_for_sale_by_then_and_has_a_park_to_go_to()
    {
        // A supply of null drops out at the pattern, so a condition that Supply knows no limit for
        // can't be a fault. Without a target the condition asks for 1: a supply of 0 is reported,
        // 1 is not.
        var faults = from task in Story
                     from condition in task.Conditions
                     where Supply(task, condition) is { } supply && supply < condition.Whole("target", 1)
                     select $"{task.Id} asks for {condition.Whole("target", 1)} by {condition.Type}, and there are {Supply(task, condition)}.";
        Assert.Empty(faults);
    }

    [Fact]
    public async Task Every_task_gives_what_it_promises()
    {
        var client = await Play();
        // One player goes through the rows, so what earlier ones gave him is still there at the
        // next. Nothing is asserted; an exception from Grant is what fails the test.
        foreach (var task in Story)
            await Change(client, player =>
            {
                // Set before the grant, so that the actions run at the level of their own task and
                // not at that of the row before.
                player.Get<Experience>().Level = task.Level;
                Feature<Rewards>().Grant(player, task.AcceptActions.Concat(task.Rewards));
                return true;
            });
    }

    [Fact]
    public void The_story_goes_on_every_few_levels_and_never_waits_for_a_later_one()
    {
        var levels = Story.ToDictionary(row => row.Id, row => row.Level);
        // Equal levels pass. An id in After that is not in Story makes the lookup throw, so these
        // tasks may wait only for one another.
        Assert.All(Story, row => Assert.All(row.After, before => Assert.True(levels[before] <= row.Level, $"{row.Id} waits for {before}.")));
        // ZazLevel rows are left out and can't fill a gap. Levels 4, 4 and 6 become 4 and 6, a
        // difference of 2, which passes; 4 and 7 differ by 3 and fail.
        var steps = Story.Where(row => row.Type == TaskType.Task).Select(row => row.Level).Distinct().Order().ToList();
        Assert.All(steps.Zip(steps.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 1, LongestPause));
    }

    /// <returns>How much of it a player can have at the level of the task; none for what is only a matter of time.</returns>
    private int? Supply(TaskRow task, Entry condition)
    {
        var (thing, kind) = (condition.Text("object_id") ?? condition.Text("animal_id"), condition.Text("sub_type"));
        // Most arms count rows, not copies: an item whose id one row has gives 1, so a target of 2
        // would be reported. Only animals by id and decorations by subtype add up how many may be
        // bought. An animal condition without an id and an item that starts with npc_ fall through
        // to null. Item conditions have to name something, as StartsWith can't be called on null.
        return condition.Type switch
        {
            "AnimalInParkCondition" or "AnimalsBredCondition" when thing is not null =>
                Animals(task).Where(species => species.Id == thing).Sum(species => LimitOf(species, task.Level)),
            "AnimalVarietyInParkCondition" => Animals(task).Count(),
            "ItemBuiltCondition" or "ItemInParkCondition" when !thing!.StartsWith("npc_") =>
                Houses(task).Count(house => house.Id == thing) + Decorations(task).Count(decoration => decoration.Id == thing),
            "BuildingBuiltCondition" => Houses(task).Count(house => house.BuildingType == kind),
            "StoreVarietyInParkCondition" => Houses(task).Count(house => house.BuildingType == "store"),
            "DecorationBuiltCondition" => Decorations(task).Where(decoration => decoration.Subtype == kind).Sum(decoration => decoration.BuyLimit),
            "DecorationVarietyInParkCondition" => Decorations(task).Count(),
            "EnclosureBuiltCondition" => Tables.Read<Home>("enclosures").Count(home => home.Type == kind && home.Level <= task.Level),
            _ => null,
        };
    }

    private IEnumerable<House> Houses(TaskRow task) => Tables.Read<House>("buildings").Where(house => house.Level <= task.Level);

    /// <summary>
    /// Rows tied to an event don't count as supply, whatever their level.
    /// </summary>
    private IEnumerable<Decoration> Decorations(TaskRow task) =>
        Tables.Read<Decoration>("decorations").Where(decoration => decoration.Level <= task.Level && decoration.Event is null);

    /// <summary>Those that can be bought, and have a home in a park that is open.</summary>
    private IEnumerable<Species> Animals(TaskRow task)
    {
        // Ids of two sorts share this set: parks that the story has unlocked by this level, with
        // the main park added, and buildings. A park is open if its own id is in it or that of
        // what opens it.
        var open = Story.Where(row => row.Level <= task.Level).SelectMany(row => row.AcceptActions)
            .Where(action => action.Type == "UnlockParkAction").Select(action => action.Text("template_id")).Append("park_main").ToHashSet();
        open.UnionWith(Houses(task).Select(house => house.Id));
        var parks = Tables.Read<Place>("parks")
            .Where(park => park.Level <= task.Level && (open.Contains(park.Id) || open.Contains(park.OpenedBy))).Select(park => park.Type).ToList();
        // One open park type in common is enough for an enclosure to count.
        var homes = Tables.Read<Home>("enclosures").Where(home => home.Level <= task.Level && home.Parks.Intersect(parks).Any())
            .Select(home => home.Type).ToHashSet();
        return Tables.Read<Species>("species").Where(species => species.Level <= task.Level && homes.Contains(species.EnclosureType));
    }

    /// <summary>
    /// The limit grows by one for each full step of levels since the species appeared, up to the
    /// maximum. With a start of 2, a step of 5 and a maximum of 4, a species of level 3 gives 2 +
    /// 11 / 5 = 4 at level 14. The division drops the remainder, and Animals has already removed
    /// species above the level, so the difference is not negative.
    /// </summary>
    private int LimitOf(Species species, int level)
    {
        var constants = Feature<GameConstants>();
        return (int)Math.Min(
            constants["animal_buy_limit_max"],
            constants["animal_buy_limit_start"] + (level - species.Level) / (int)constants["animal_buy_limit_levels"]);
    }

    /// <summary>
    /// These records name just the columns that the checks need.
    /// </summary>
    private sealed record Species(string Id, int Level, string EnclosureType);
    private sealed record Home(string Type, int Level, IReadOnlyList<ParkType> Parks);
    private sealed record Place(string Id, ParkType Type, int Level, string OpenedBy);
    private sealed record House(string Id, int Level, string BuildingType);
    private sealed record Decoration(string Id, int Level, string Subtype, int BuyLimit = 999, string? Event = null);
}
