/*
 * Reads the conditions of tasks and trophies from the server's tables, clicks each different one
 * in a running game and looks at the window that opens. The tests gather the rows and hand them to
 * FaultsOf, which does the clicking and clears the screen after each row. FaultOf then judges the
 * open shop, warehouse or season window, and asks Counts whether a product on show is one that the
 * condition means. A fault is a line of text with the table, the row and what went wrong, and a
 * test passes when there are none.
 */
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Achievements;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Conditions;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Goods;

/// <summary>Clicks each row of a task or trophy, and names those that lead to a window without what they ask for.</summary>
public sealed class WayTests : PlayTest
{
    private Tables Tables => game.Server.Services.GetRequiredService<Tables>();

    /// <summary>A patient in the warehouse is none of the animals that a row asks for.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_row_leads_to_what_it_asks_for(bool hasPatients)
    {
        game.Start(player =>
        {
            // With patients, one animal of each species lies in the warehouse, but marked IsRehab.
            // FaultOf passes over such stacks, so a row that leads to the warehouse because of a
            // patient alone is reported.
            player.Level(60).Stock("npc_grandpa");
            if (hasPatients)
                foreach (var species in player.Feature<Tables>().Read<SpeciesRow>("species"))
                    player.Stored(species.Id, new AnimalUserProductInfo { IsRehab = true, Health = 20 });
        });
        // The text before each row does more than name it in the report: FaultsOf recognises
        // trophies by its beginning, so the table names must stay in front. Tasks of events are
        // left to the test below, which first brings their event about.
        ContentTests.AssertNo(FaultsOf(
        [
            .. from task in Tables.Read<TaskRow>("tasks")
               where task.Type != TaskType.Event
               from row in task.Conditions
               select ($"tasks.tsv: {task.Id}", row),
            .. from stage in Tables.Read<AchievementStage>("achievements")
               from row in stage.Conditions
               select ($"achievements.tsv: {stage.Id}", row),
        ]));
    }

    [Theory, InlineData("19_04_se_spring"), InlineData("19_12_se_winter")]
    public void So_does_the_task_of_an_event(string feast)
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil(feast);
        game.Start(static player => player.Level(40).BehindTheStory());
        game.Run(3);
        // What greets the player at the start has to go first, or FaultOf would judge a window
        // that no row has opened.
        game.ClosePopups();
        while (game.Window is not null) game.CloseWindow();
        ContentTests.AssertNo(FaultsOf(
        [
            .. from task in Tables.Read<TaskRow>("tasks")
               where task.After.Contains(feast)
               from row in task.Conditions
               select ($"tasks.tsv: {task.Id}", row),
        ]));
    }

    /// <summary>
    /// Runs lazily: the clicks happen while the caller goes through the faults, so the game must
    /// stay as it was prepared until then.
    /// </summary>
    private IEnumerable<string> FaultsOf(IReadOnlyList<(string Row, Entry Condition)> rows)
    {
        // How many are asked for doesn't change where a click leads, so each target is set to 1
        // and rows that then read the same are clicked once. Two tasks that want 3 and 10 of the
        // same thing become one, reported under the name of the first.
        var different = rows.Select(static row => (row.Row, row.Condition.With("target", 1)))
            .DistinctBy(static row => $"{row.Item2.Values}");
        foreach (var (row, condition) in different)
        {
            // Conditions that aren't read as an ITaskCondition have no click to try and are passed
            // over without a fault.
            if (ConditionHands.Read(condition) is not ITaskCondition clicked) continue;
            clicked.OnClick();
            game.Run(0.5);
            // A task opens what it needs; a trophy is there from the first day on.
            if (FaultOf(condition, isTrophy: row.StartsWith("achievements")) is { } fault)
                yield return $"{row}: {condition.Values} {fault}";
            // The next row must find the screen empty, since FaultOf looks at whatever is open and
            // not at what opened it.
            game.ClosePopups();
            while (game.Window is not null) game.CloseWindow();
        }
    }

    /// <summary>
    /// Gives the fault as the end of a sentence, or null if there is none. The shop is judged
    /// before the warehouse, and a row that opens neither passes unless it is a trophy that leads
    /// to the season too early.
    /// </summary>
    private string? FaultOf(Entry condition, bool isTrophy)
    {
        if (game.ShopWindow is { IsOpen: true } shop)
        {
            var (fitting, others) = (new List<ShopItemViewModel>(), new List<ShopItemViewModel>());
            // Cards that don't show a product from the shop, such as other kinds of item, count
            // among the others.
            foreach (var card in game.Cards)
                (card.Item is ProductShopInfo item && Counts(condition, item.ProductTemplate) ? fitting : others).Add(card);
            // The order matters: first there must be something fitting on visible shelves, then
            // nothing else may be chosen. A fitting card has to be chosen only if others stand
            // beside it; where all cards fit, the player needs no mark.
            return !shop.Shelves.ActiveSelf || fitting is [] ? "opens the shop where it has nothing of that."
                : others.Exists(static card => card.FilledState.Chosen) ? "marks something else in the shop."
                : others is not [] && !fitting.Exists(static card => card.FilledState.Chosen) ? "marks nothing of that in the shop."
                : null;
        }
        // One fitting stack is enough here, and nothing has to be marked.
        if (game.WarehouseWindow is { IsOpen: true } warehouse)
            return warehouse.Object.FindAllBelow<WarehouseProductViewModel>()
                .Any(card => card.Data is { Info: not Fennic.Features.Animals.AnimalUserProductInfo { IsRehab: true } } stack
                    && Counts(condition, stack.ProductTemplate))
                ? null : "opens the warehouse, which shows nothing of that.";
        return isTrophy && game.Window?.GetType().Name.StartsWith("Season") == true
            && !game.Service<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.SeasonPass)
            ? "opens the season before its time." : null;
    }

    /// <summary>
    /// Decides whether a product is of the sort that a condition asks for, from the template that
    /// its construction plan builds. Products without such a plan never count.
    /// </summary>
    private bool Counts(Entry condition, IProductTemplate product)
    {
        if (product.GetExtensionData<IConstructionPlan>() is not { } plan) return false;
        // An id settles the matter alone: the right kind with another id doesn't count, and kind
        // and sort aren't looked at any more.
        if ((condition.Text("object_id") ?? condition.Text("animal_id")) is { } id) return plan.ObjectId == id;
        // Kind is what the type of the condition must begin with, sort is what its finer wish must
        // equal. The arms are tried from the top, so a building is measured as a store for
        // conditions that begin with Store, and as a plain building otherwise.
        var (kind, sort) = game.Service<IFactoryManager>().GetTemplateByPlan(plan) switch
        {
            Fennic.Features.Animals.VOAnimalTemplate animal => ("Animal", $"{animal.AllowedEnclosureType}"),
            VODecorationTemplate decoration => ("Decoration", $"{decoration.SubType}"),
            // Who lacks the house for it, as that of the staff or the guild, is led to that.
            VOBuildingTemplate { BuildingType.TypeString: var house }
                when condition.Type.Contains(house, StringComparison.OrdinalIgnoreCase) => ("", ""),
            VOBuildingTemplate building when condition.Type.StartsWith("Store") => ("Store", building.BuildingType!.TypeString),
            VOBuildingTemplate building => ("Building", building.BuildingType!.TypeString),
            VOEnclosureObjectTemplate thing => ("EnclosureObject", $"{thing.Type}"),
            VOEnclosureTemplate enclosure => ("EnclosureBuilt", $"{enclosure.Type}"),
            VOGroundTemplate => ("Ground", ""),
            _ => ("EnclosureDeco", ""),
        };
        // The first of the three that is present is the wish. A condition with none of them takes
        // any sort of the right kind: without a sub_type, a Decoration condition is met by every
        // decoration.
        var wanted = condition.Text("sub_type") ?? condition.Text("category") ?? condition.Text("object_type");
        return condition.Type.StartsWith(kind) && (wanted is null || wanted.Equals(sort, StringComparison.OrdinalIgnoreCase));
    }
}
