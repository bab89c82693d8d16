using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Conditions.Animals;
using Halvorn.Fennic.Progress.Conditions.Breeding;
using Halvorn.Fennic.Progress.Conditions.Buildings;
using Halvorn.Fennic.Progress.Conditions.Care;
using Halvorn.Fennic.Progress.Conditions.Decorations;
using Halvorn.Fennic.Progress.Conditions.Employees;
using Halvorn.Fennic.Progress.Conditions.Enclosures;
using Halvorn.Fennic.Progress.Conditions.Events;
using Halvorn.Fennic.Progress.Conditions.Items;
using Halvorn.Fennic.Progress.Conditions.Parks;
using Halvorn.Fennic.Progress.Conditions.Upgrades;
using Halvorn.Fennic.Progress.Conditions.Visitors;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Extensions;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.SeasonPass;
using Halvorn.Tests.Play.Waste;

namespace Halvorn.Tests.Play.Story;

/// <summary>What a person does about each kind of condition. A feature that brings a new kind adds a line to <see cref="For"/>.</summary>
internal sealed class Deeds(TestGame game)
{
    /// <summary>The longest that the story may keep him waiting, in seconds.</summary>
    public const int LongestWait = 75;

    private const string Office = "building_ticket_office";

    private readonly Builder builder = new(game);

    public bool Knows(ICondition condition) => For(condition) is not null;

    /// <summary>Clicks on its row over the park, which shows the way, and does one step: after it, others may speak.</summary>
    public void WorkOn(ICondition condition)
    {
        if (builder.Site is not null)
        {
            builder.SeeToSite();
            return;
        }
        var row = game.Host.World.FindAll<TaskPreviewConditionViewModel>().Single(row => row.Condition == condition);
        game.Click(row.Object.Find<Element>()!);
        game.Run(1);
        For(condition)!();
    }

    private Action? For(ICondition condition) => condition switch
    {
        EnclosureBuiltCondition { SubType: { } type } => () => builder.Build($"enclosure_{type}_small".ToLowerInvariant()),
        AnimalBuiltCondition { Category: EnclosureType.Steppe } => () => builder.Build("animal_fennec"),
        AnimalInParkCondition { ObjectId: { } species } when Builder.Plans(species) => () => builder.Build(species),
        GroundBuiltCondition => () => builder.Build("ground_gravel", condition.Target),
        DecorationBuiltCondition { SubType: DecorationSubType.Flower } => () => builder.Build("deco_flower_daisy", condition.Target),
        BuildingBuiltCondition { SubType: var type } when type == BuildingType.STORE => () => builder.Build("building_store_drink_small"),
        BuildingBuiltCondition { SubType: var type } when type == BuildingType.TREASURE_CHEST =>
            () => builder.Build("building_treasure_chest"),
        BuildingBuiltCondition { SubType: var type } when type == BuildingType.BREEDING => () => builder.Build(PreparedPairs.Nursery),
        BuildingBuiltCondition { SubType: var type } when type == BuildingType.EMPLOYEE => () => builder.Build(PreparedStaff.House),
        EmployeesHiredCondition or EmployeesInParkCondition => HireGardener,
        EnclosureObjectBuiltCondition { ObjectType: EnclosureObjectType.Lair } => () => builder.Build(PreparedPairs.Lair),
        BreedingsStartedCondition => StartBreeding,
        AnimalsBredCondition { AnimalId: null } => MakeSureOfBaby,
        EnclosureObjectBuiltCondition { ObjectType: EnclosureObjectType.Feeding } => () => builder.Build("object_trough_grass"),
        ItemBuiltCondition { ObjectId: var thing } when Builder.Plans(thing) => () => builder.Build(thing),
        AnimalNeedFulfilledCondition { SpecificNeedType: { } need } => () => Care(need),
        MoneyCollectedFromStoreCondition => () => ClickPinOf("the till is worth emptying", () => game.Things(Office)),
        NpcsCollectedCondition => () => ClickPinOf("a guest has a gift", () => game.Things("npc_grandpa")),
        PlantsWateredCondition => () => ClickPinOf("a plant is thirsty", () => game.Things("deco_tree_birch")),
        WasteCollectedCondition => PickUpLitter,
        UpgradeBuildingTypeFinishedCondition { BuildingType: var type } when type == BuildingType.TICKET_OFFICE =>
            () => Upgrade(game.Thing(Office)),
        ParkExtendedCondition => BuyLand,
        SeasonPassQuestionsAnsweredCondition => AnswerQuiz,
        EnclosureExtendedCondition => () => Extend(game.Thing("enclosure_steppe_small")),
        _ => null,
    };

    /// <summary>The pin of an enclosure shows one need at a time: he meets what comes first.</summary>
    private void Care(NeedType need)
    {
        var home = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
            .FirstOrDefault(home => home.GetModule<EnclosureDataProvider>()!.HasActiveNeedOfType(need));
        Assert.True(home is not null, $"No animal has the need {need}.");
        if (game.OpenCare<NeedWidget>(home) is FeedingWidget buckets) game.Take(buckets.ButtonFree);
        game.FinishCare();
    }

    private void ClickPinOf(string when, Func<IEnumerable<GameEntity>> things)
    {
        if (things().FirstOrDefault(HasPin) is { } thing) game.ClickPin(thing);
        else game.Until(() => things().Any(HasPin), when, LongestWait);

        static bool HasPin(GameEntity thing) => TestGame.PinOf(thing) is not null;
    }

    private void HireGardener()
    {
        game.Click("Hire somebody");
        game.Click("567");
        game.Answer("Yes");
    }

    private void StartBreeding()
    {
        game.Click("Choose a pair");
        game.Click("Rabbit");
        game.ChoosePair();
    }

    private void MakeSureOfBaby()
    {
        game.Click("Fodder: +60%");
        game.Answer("Yes");
        game.Click("Finish now");
        game.Answer("Yes");
        game.Answer("Hello, little one!");
    }

    private void PickUpLitter() => ClickPinOf("litter lies about", () => game.Litter);

    private void Upgrade(GameEntity building)
    {
        game.Click(building);
        game.Click("icon_level_aufstieg");
        game.Answer("Yes");
        builder.Site = building;
    }

    private void AnswerQuiz()
    {
        game.Click("Ask me!");
        game.AnswerQuestion(right: true);
    }

    private void BuyLand()
    {
        game.ClickSign("extension_main_01");
        game.Answer("Yes");
    }

    /// <summary>A birch has to make way.</summary>
    private void Extend(GameEntity enclosure)
    {
        game.Click(game.Thing("deco_tree_birch", 25, 28));
        game.Click("icon_back_to_inventory");
        game.Run(1);
        game.Click(enclosure);
        game.Click("icon_enlargen_enclosure");
        game.Run(0.6);
        game.Click(25, 29);
        game.Click("ConfirmButton");
    }
}
