using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Conditions.Animals;
using Halvorn.Fennic.Progress.Conditions.Breeding;
using Halvorn.Fennic.Progress.Conditions.Buildings;
using Halvorn.Fennic.Progress.Conditions.Care;
using Halvorn.Fennic.Progress.Conditions.Crafting;
using Halvorn.Fennic.Progress.Conditions.Decorations;
using Halvorn.Fennic.Progress.Conditions.Employees;
using Halvorn.Fennic.Progress.Conditions.Enclosures;
using Halvorn.Fennic.Progress.Conditions.Events;
using Halvorn.Fennic.Progress.Conditions.Friends;
using Halvorn.Fennic.Progress.Conditions.Guilds;
using Halvorn.Fennic.Progress.Conditions.Items;
using Halvorn.Fennic.Progress.Conditions.Parks;
using Halvorn.Fennic.Progress.Conditions.Upgrades;
using Halvorn.Fennic.Progress.Conditions.Visitors;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Tests.Play.Boosters;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.SeasonPass;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using Halvorn.Tests.Play.Waste;

namespace Halvorn.Tests.Play.Story;

/// <summary>What a person does about each kind of condition. A feature that brings a new kind adds a line to <see cref="For"/>.</summary>
internal sealed partial class Deeds
{
    /// <summary>The longest that the story may keep him waiting, in seconds.</summary>
    public const int LongestWait = 75;

    /// <summary>How long his pond gets, in cells.</summary>
    private const int Pond = 8;

    /// <summary>Of a gardener, in coins.</summary>
    private const int Wage = 567;

    private const string Office = "building_ticket_office";

    /// <summary>As each type of enclosure has them.</summary>
    private static readonly Dictionary<EnclosureObjectType, string> Furniture = new()
    {
        [EnclosureObjectType.Feeding] = "object_trough", [EnclosureObjectType.Drinking] = "object_clean",
        [EnclosureObjectType.Toy] = "object_toy", [EnclosureObjectType.Lair] = "object_lair",
    };

    private readonly TestGame game;
    private readonly Builder builder;
    private readonly Breeder breeder;
    private readonly Shopper shopper;
    private readonly Surveyor surveyor;
    private readonly Traveller traveller;

    /// <summary>The parks whose shops have nothing new for him today.</summary>
    private readonly HashSet<ParkType> searched = [];

    private int petted;

    /// <summary>What he builds or upgrades something for.</summary>
    private ICondition? wanted;

    public Deeds(TestGame game)
    {
        (this.game, builder, surveyor, traveller) = (game, new(game), new(game), new(game));
        (breeder, shopper) = (new(game, builder), new(game, builder));
    }

    private IEntityManager Park => game.Service<IInstanceManager>().Own.EntityManager;

    public bool Knows(ICondition condition) => For(condition) is not null;

    /// <summary>Clicks on its row over the park, which shows the way, and does one step: after it, others may speak.</summary>
    /// <returns>Whether he can go on with it today.</returns>
    public bool WorkOn(ICondition condition)
    {
        builder.MustWait = false;
        if (builder.Site is not null)
        {
            builder.SeeToSite();
            // Nothing else has to wait for it.
            if (condition == wanted || !builder.MustWait) return !builder.MustWait;
        }
        (builder.MustWait, wanted) = (false, condition);
        var row = game.Host.World.FindAll<TaskPreviewConditionViewModel>().Single(row => row.Condition == condition);
        game.Click(row.Object.Find<Element>()!);
        game.Run(1);
        For(condition)!();
        return !builder.MustWait;
    }

    /// <summary>He has been asked for something that he needs his money for.</summary>
    public bool MustSave => builder.MustSave;

    /// <summary>He has been away, and whoever has worked for him is done.</summary>
    public void ComeBack()
    {
        (builder.Site, builder.MustSave) = (null, false);
        searched.Clear();
    }

    /// <summary>Spends what he can spare.</summary>
    /// <returns>Whether he has found something.</returns>
    public bool Treat(long savings)
    {
        // The hospital sells none of it.
        if (Here == ParkType.Rehab) FlyTo(traveller.Home);
        shopper.Treat(savings);
        return !builder.MustWait;
    }

    private Action? For(ICondition condition) => ForLater(condition) ?? condition switch
    {
        EnclosureBuiltCondition { SubType: { } type } => () => builder.Build($"enclosure_{type}_small".ToLowerInvariant()),
        AnimalBuiltCondition { Category: EnclosureType.Steppe } => () => builder.Build("animal_fennec"),
        AnimalVarietyInParkCondition or StoreVarietyInParkCondition => BuildNew,
        GroundBuiltCondition => () => builder.Build("ground_gravel", condition.Target),
        DecorationBuiltCondition { SubType: DecorationSubType.Flower } => () => builder.Build("deco_flower_daisy", condition.Target),
        DecorationPopularityInParkCondition or VisitorsInParkCondition => PrettifyAfterTip,
        BuildingBuiltCondition { SubType: { } type } => () => builder.Build(BuildingOf(type)),
        EmployeesHiredCondition or EmployeesInParkCondition => HireGardener,
        EnclosureObjectBuiltCondition { ObjectType: { } type } => () => Furnish(Furniture[type]),
        BreedingsStartedCondition => StartBreeding,
        AnimalsBredCondition { AnimalId: { } species } when traveller.FindPark(species) is { } park => () => FlyTo(park),
        AnimalsBredCondition { AnimalId: { } species } when !breeder.HasPair(species) => () => FindMate(species),
        AnimalsBredCondition { AnimalId: { } species } => () => breeder.Breed(species),
        AnimalsBredCondition => MakeSureOfBaby,
        ItemBuiltCondition { ObjectId: var thing } when traveller.FindPark(thing) is { } park => () => FlyTo(park),
        ItemBuiltCondition { ObjectId: var thing } => () => builder.Build(thing),
        AnimalNeedFulfilledCondition { SpecificNeedType: { } need } => () => Care(need),
        AnimalNeedFulfilledCondition { AnimalId: { } species } => () => CareFor(species),
        PetAnimalCondition => Pet,
        MoneyCollectedFromStoreCondition => () => ClickPinOf(() => game.Things(Office)),
        NpcsCollectedCondition => () => ClickPinOf(() => game.Things("npc_grandpa")),
        PlantsWateredCondition => () => ClickPinOf(() => game.Things("deco_tree_birch")),
        WasteCollectedCondition => PickUpLitter,
        UpgradeBuildingTypeFinishedCondition { BuildingType: var type } when type == BuildingType.TICKET_OFFICE =>
            () => builder.Upgrade(game.Thing(Office)),
        ParkExtendedCondition => builder.BuyLand,
        SeasonPassQuestionsAnsweredCondition => AnswerQuiz,
        EnclosureExtendedCondition => () => Extend(game.Thing("enclosure_steppe_small")),
        BoosterOpenedCondition => game.OpenPack,
        PhotosSharedCondition => TakePhoto,
        BeInParkCondition { ParkId: { } park } => () => FlyTo(traveller.Park(park)),
        FriendHelpedCondition => HelpNeighbour,
        TerrainEditedCondition => DigPond,
        ConvertProductCondition => PutTogether,
        GuildJoinedCondition => JoinGuild,
        _ => null,
    };

    /// <summary>Some have asked for his friendship by now.</summary>
    private void HelpNeighbour()
    {
        if (TestGame.FrontPopup is ChangeUserNameNotification) game.ChooseName("Nora");
        for (game.Run(1); game.CanClick("Answer"); game.Run(2))
        {
            game.Click("Answer");
            game.Answer("Gladly");
        }
        builder.MustWait = !game.CanClick("Visit");
        if (builder.MustWait) return;
        game.HelpFriend();
        // What he has earned by it may bring others on the scene first.
        while (!game.Player.WaitUntil(static () => TestGame.FrontPopup is MinigameFinishedNotification { IsOpen: true }, 2))
            game.Answer(game.CanClick("Great!") ? "Great!" : "OK");
        game.Answer("Home");
        game.Arrive();
    }

    /// <summary>Where it is in nobody's way.</summary>
    private void DigPond()
    {
        game.Answer("Got it");
        if (surveyor.FindMeadow(Pond, Builder.Pond) is not { } meadow)
        {
            builder.BuyLand();
            return;
        }
        game.OpenWarehouse();
        game.Click("TerrainButton");
        game.Run(1);
        game.Click("Pond");
        game.Sweep((meadow.X, meadow.Y), (meadow.X + Pond - 1, meadow.Y), (meadow.X + Pond - 1, meadow.Y + Pond - 1));
        game.Picture("story-pond");
        game.Click("ConfirmButton");
        game.Answer("Yes");
    }

    /// <summary>A set that is complete. If it belongs to another park, the window names that behind it.</summary>
    private void PutTogether()
    {
        game.Run(0.6);
        if (game.Host.World.FindAll<UserPartViewModel>().FirstOrDefault(static parts => parts.Part is { Count: >= 10 }) is { } set)
        {
            game.Click(set.OccupiedState.Find<Element>()!);
            game.Click("Put together");
        }
        else
        {
            var elsewhere = game.Host.World.Find<ProductPartsWindow>()!.Elsewhere.Content!;
            FlyTo(traveller.Others.First(park => elsewhere.Contains($"({park.LocalizedName})")));
        }
    }

    /// <summary>Asks for a place in the first guild that has one, and hears of it by his next visit.</summary>
    private void JoinGuild()
    {
        if (TestGame.FrontPopup is ChangeUserNameNotification) game.ChooseName("Nora");
        game.Run(1);
        // The hall isn't ready yet, or his letter hasn't been answered.
        builder.MustWait = game.CanClick("Withdraw") || !game.CanClick("Look for a guild");
        if (builder.MustWait) return;
        game.Click("Look for a guild");
        game.Run(1);
        game.Until(() => game.Host.World.FindAll<GuildSuggestionViewModel>().Any(static row => row.Guild is not null), "there are guilds");
        game.Click(game.Host.World.FindAll<GuildSuggestionViewModel>().First(static row => row.Guild is not null).Object.FindBelow<Card>()!);
        game.Click("Apply");
        game.Click("MessageField");
        game.Player.Type("My fennecs and I would love to join you.");
        game.Picture("story-application");
        game.Click("SendButton");
        game.Answer("Yes");
    }

    private static string BuildingOf(BuildingType type) => $"{ServiceLocator.GetService<IFactoryManager>()
        .GetFactory<BuildingFactory>()!.Templates.GetTemplates().First(house => house.BuildingType == type).Id}";

    /// <summary>The shop shows what one of his homes lacks.</summary>
    private void Furnish(string thing)
    {
        var offered = $"product_{thing}_";
        var type = $"{game.Cards.First(card => $"{card.Item?.Id}".StartsWith(offered, StringComparison.Ordinal)).Item!.Id}"[offered.Length..];
        builder.Build($"{thing}_{type}", within: game.Things($"enclosure_{type}_small")[0]);
    }

    /// <summary>The cheapest that his park doesn't have yet.</summary>
    private void BuildNew() => BuildNew(static _ => true);

    private void BuildNew(Func<IShopItem, bool> isWanted)
    {
        if (IsBrought()) return;
        var offers = shopper.FindOffers(item => game.Things(Shopper.TemplateOf(item)) is [] && isWanted(item));
        if (offers.MinBy(Shopper.PriceOf) is { } thing) builder.Build(Shopper.TemplateOf(thing));
        else builder.MustWait = true;
    }

    private void PrettifyAfterTip()
    {
        while (TestGame.FrontPopup is { IsOpen: true }) game.Answer(game.CanClick("Next") ? "Next" : game.CanClick("Got it") ? "Got it" : "OK");
        shopper.Beautify(savings: 0);
    }

    /// <summary>Another one each time.</summary>
    private void Pet()
    {
        var animals = Park.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS).ToList();
        var animal = animals[petted++ % animals.Count];
        game.LookAt(animal.Spatial.CenterCell.X, animal.Spatial.CenterCell.Y);
        // It may just be walking behind a tree.
        game.Player.WaitUntil(() => game.CanClick(animal), LongestWait);
        game.Hold(animal, seconds: 2.5);
    }

    private void TakePhoto()
    {
        game.Click("CameraButton");
        game.Answer("Keep and share");
    }

    /// <summary>The pin of an enclosure shows one need at a time: he meets what comes first.</summary>
    private void Care(NeedType need)
    {
        var home = Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
            .FirstOrDefault(home => home.GetModule<EnclosureDataProvider>()!.HasActiveNeedOfType(need));
        if (home is null)
        {
            // He has none that could: it takes a new one a while to get hungry.
            if (!Park.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS).Any()) BuyAnimal();
            builder.MustWait = true;
            return;
        }
        if (game.OpenCare<NeedWidget>(home) is FeedingWidget buckets) game.Take(buckets.ButtonFree);
        game.FinishCare();
    }

    /// <summary>Whatever they want.</summary>
    private void CareFor(string species)
    {
        var home = Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).First(home => home.Spatial.Occupies(game.Things(species)[0].Spatial.Cell));
        builder.MustWait = !home.GetModule<EnclosureDataProvider>()!.HasActiveNeed;
        if (builder.MustWait) return;
        if (game.OpenCare<NeedWidget>(home) is FeedingWidget buckets) game.Take(buckets.ButtonFree);
        game.FinishCare();
    }

    /// <returns>Whether a click on the row has offered to bring him to the park where it can be done, and he is there.</returns>
    private bool IsBrought()
    {
        if (!game.CanClick("Go there")) return false;
        game.Answer("Go there");
        game.Arrive();
        return true;
    }

    /// <summary>The row may have offered to bring him there, told him how, or opened a window.</summary>
    private void FlyTo(IParkTemplate park)
    {
        if (IsBrought()) return;
        while (TestGame.FrontPopup is { IsOpen: true })
            game.Answer(new[] { "Got it", "World map" }.FirstOrDefault(game.CanClick, "OK"));
        game.Run(1);
        if (game.CanClick("Close")) game.Click("Close");
        game.Run(1);
        builder.MustWait = !traveller.FlyTo(park);
        builder.MustSave |= builder.MustWait;
    }

    private void BuyAnimal()
    {
        game.OpenShop("Animals");
        builder.Build("animal_rabbit");
    }

    private void ClickPinOf(Func<IEnumerable<GameEntity>> things)
    {
        // One that is in sight first: of several that lie close together, only one has a pin, and from elsewhere that may be another.
        if ((things().FirstOrDefault(game.CanClickPin) ?? things().FirstOrDefault(HasPin)) is { } thing) game.ClickPin(thing);
        else builder.MustWait = !game.Player.WaitUntil(() => things().Any(HasPin), LongestWait);

        static bool HasPin(GameEntity thing) => TestGame.PinOf(thing) is not null;
    }

    private void HireGardener()
    {
        if (builder.MustWait = !builder.CanPay(Wage)) return;
        game.Click("Hire somebody");
        game.Click($"{Wage}");
        game.Answer("Yes");
    }

    /// <summary>With those who have a shelter.</summary>
    private void StartBreeding()
    {
        game.Click("Choose a pair");
        game.Click(game.Things("object_lair_steppe") is [] ? "Rabbit" : "Fennec");
        game.ChoosePair();
    }

    private void MakeSureOfBaby()
    {
        breeder.Feed();
        breeder.Hurry();
        game.Answer("Hello, little one!");
    }

    private void PickUpLitter() => ClickPinOf(() => game.Litter);

    private void AnswerQuiz()
    {
        game.Click("Ask me!");
        game.AnswerQuestion(right: true);
    }

    /// <summary>A birch has to make way. Perhaps it has, but then a fennec walked into his click.</summary>
    private void Extend(GameEntity enclosure)
    {
        if (game.Things("deco_tree_birch").FirstOrDefault(static tree => tree.Spatial.Occupies(Cell.GetCell(25, 28))) is { } birch)
        {
            game.Click(birch);
            game.Click("icon_back_to_inventory");
            game.Run(1);
        }
        game.Click(enclosure);
        game.Click("icon_enlargen_enclosure");
        game.Run(0.6);
        game.Click(25, 29);
        game.Click("ConfirmButton");
    }
}
