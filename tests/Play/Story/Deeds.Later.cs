using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Rehab.Feeding;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Features.Rehab.Remedies;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Conditions.Animals;
using Halvorn.Fennic.Progress.Conditions.Breeding;
using Halvorn.Fennic.Progress.Conditions.Buildings;
using Halvorn.Fennic.Progress.Conditions.Decorations;
using Halvorn.Fennic.Progress.Conditions.Employees;
using Halvorn.Fennic.Progress.Conditions.Hospital;
using Halvorn.Fennic.Progress.Conditions.Items;
using Halvorn.Fennic.Progress.Conditions.Screens;
using Halvorn.Fennic.Progress.PremiumAccount.Quests;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Story;

/// <content>What the later story brings: more than one park, patients, and tasks that ask for more than one does at once.</content>
internal sealed partial class Deeds
{
    private ParkType Here => traveller.Here.Type;

    /// <returns>None if it is no different from what he did before.</returns>
    private Action? ForLater(ICondition condition) => condition switch
    {
        AnimalInParkCondition { ObjectId: { } species } when traveller.FindPark(species) is { } park => () => FlyTo(park),
        AnimalInParkCondition { ObjectId: { } species } => () => BuyCompanion(species),
        ItemInParkCondition { ObjectId: { } thing } => () => builder.Build(thing),
        AnimalsBredCondition { AnimalId: null, Target: > 1 } when Here != ParkType.Main => () => FlyTo(traveller.Home),
        AnimalsBredCondition { AnimalId: null, Target: > 1 } => () => breeder.Breed("animal_rabbit"),
        EmployeesInParkCondition when Here != ParkType.Main => () => FlyTo(traveller.Home),
        EmployeesInParkCondition => HireAnother,
        PatientCondition when Here != ParkType.Rehab => () => FlyTo(traveller.Park(ParkType.Rehab)),
        PatientCondition => Nurse,
        WindowClosedCondition { window_type: "PremiumAccountWindow" } => LookAtKeys,
        WindowOpenedCondition => () => game.Run(1),
        MoneyCollectedFromStoreCondition { Target: > 1 } => EmptyTills,
        DecorationPopularityInParkCondition => BeautifyMore,
        StoreVarietyInParkCondition when Here != ParkType.Main => () => FlyTo(traveller.Home),
        AnimalVarietyInParkCondition => BuyNewSpecies,
        DecorationVarietyInParkCondition => BuildNew,
        DecorationBuiltCondition { SubType: not DecorationSubType.Flower } => BuildCheapest,
        _ => null,
    };

    /// <summary>Of the shop.</summary>
    public static string TabOf(EnclosureType type) => Loca.Get($"shop_category_{type}".ToLowerInvariant());

    private List<EnclosureDataProvider> HomesOf(string species) =>
    [
        .. Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).Select(static home => home.GetModule<EnclosureDataProvider>()!)
            .Where(home => home.Template.Type == Template(species).AllowedEnclosureType),
    ];

    private static bool HasRoom(EnclosureDataProvider home, string species)
    {
        var others = home.Container.GetContainedModules<AnimalDataProvider>().ToList();
        return !home.UnderConstruction && (home.Container.MultiSpecies || others.TrueForAll(other => other.TemplateName == species))
            && Template(species).ToLodger().HasRoomAmong(others.Select(static other => other.Template.ToLodger()), home.Data.Space);
    }

    private static VOAnimalTemplate Template(string species) =>
        ServiceLocator.GetService<IFactoryManager>().GetFactory<AnimalFactory>()!.Templates.GetTemplates().First(known => $"{known.Id}" == species);

    /// <summary>It joins its own kind if there is room, so that they may have young later.</summary>
    private void BuyCompanion(string species)
    {
        var homes = HomesOf(species);
        var open = homes.FindAll(home => HasRoom(home, species));
        if (homes is [_, ..] && open is []) BuildHome(homes);
        else builder.Build(species, within: open.Find(home =>
            home.Container.GetContainedModules<AnimalDataProvider>().Any(mate => mate.TemplateName == species))?.Owner);
    }

    /// <summary>Those that he has live apart from each other.</summary>
    private void FindMate(string species)
    {
        game.Player.Press(Key.Escape);
        game.Run(1);
        game.OpenShop("Animals", TabOf(Template(species).AllowedEnclosureType));
        BuyCompanion(species);
    }

    /// <summary>The largest that he can have, unless one is being built.</summary>
    private void BuildHome(List<EnclosureDataProvider> full)
    {
        if (full.Exists(static home => home.UnderConstruction))
        {
            builder.MustWait = builder.MustSave = true;
            return;
        }
        game.Click("Close");
        game.Run(1);
        game.OpenShop("Enclosures", TabOf(full[0].Template.Type));
        if (shopper.FindOffers(static item => Shopper.TemplateOf(item).StartsWith("enclosure_", StringComparison.Ordinal)).MaxBy(Shopper.PriceOf) is { } home)
            builder.Build(Shopper.TemplateOf(home));
        else builder.MustWait = true;
    }

    /// <summary>The third one needs another place.</summary>
    private void HireAnother()
    {
        game.Run(0.5);
        if (!game.CanClick("Hire somebody"))
        {
            game.Click("15");
            game.Answer("Buy");
            game.Run(1);
        }
        HireGardener();
    }

    /// <summary>Meets what a patient needs, or brings one there.</summary>
    private void Nurse()
    {
        var patients = Park.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS).Select(static animal => animal.GetModule<AnimalDataProvider>()!).ToList();
        if (patients is [])
        {
            AdmitPatient();
            return;
        }
        if (patients.Find(static patient => TestGame.PinOf(patient.Owner) is not null) is not { } patient)
        {
            builder.MustWait = true;
            return;
        }
        // The menu of the meadow has opened.
        if (TestGame.PinOf(patient.Owner) is { Object.Active: false }) game.Player.Press(Key.Escape);
        var panel = game.OpenCare<NeedWidget>(patient.Owner);
        if (panel is AnimalFeedingWidget buckets) game.Take(buckets.ButtonFree);
        if (panel is RemedyWidget remedies) game.Take(remedies.ButtonNormal);
        game.FinishCare();
    }

    /// <summary>Takes one of those that the task shows him. The pin of the empty meadow then leads to it in the warehouse.</summary>
    private void AdmitPatient()
    {
        var admitted = game.Stock.GetProducts().FirstOrDefault(static stack => stack.Info is AnimalUserProductInfo { IsRehab: true })
            ?.ProductTemplate.Translation;
        if (admitted is null)
        {
            if (Offers is not { IsOpen: true }) game.ClickPin(game.Thing("enclosure_rehab_stage"));
            game.Run(1);
            game.Click(Offers!.ShopSlot.Price.Object.Find<PriceButton>()!);
            game.Answer("Yes");
            game.Run(1);
            // He has just been told that there is no home for it yet.
            if (game.CanClick("Yes")) game.Answer("Yes");
            return;
        }
        while (game.CanClick("Close"))
        {
            game.Click("Close");
            game.Run(1);
        }
        game.ClickPin(game.Thing("enclosure_rehab_stage"));
        game.Run(1);
        game.DragOut(admitted);
        game.Run(0.6);
        game.Click(38, 26);
        game.Click("ConfirmButton");
    }

    private RehabShopWindow? Offers => game.Host.World.Find<RehabShopWindow>();

    /// <summary>He begins with them whenever he comes, and they fill only while he is away.</summary>
    private void EmptyTills() =>
        ClickPinOf(() => Park.GetEntities().Where(static till => TestGame.PinOf(till)?.Config?.PinBaseType == PinBaseType.CollectMoneyPin).Take(1));

    private void LookAtKeys()
    {
        game.Click(game.Host.World.Find<PremiumAccountTaskPreviewWidget>()!.Object.FindBelow<IconButton>()!);
        game.Run(1);
        game.Player.Press(Key.Escape);
    }

    /// <summary>He has been told what it is good for.</summary>
    private void BeautifyMore()
    {
        game.Player.Press(Key.Escape);
        game.Run(1);
        shopper.Beautify(savings: 0);
    }

    /// <summary>From the first tab that has one, or from another park.</summary>
    private void BuyNewSpecies()
    {
        // Of his own accord he comes only once a day, though another park may send him back here.
        searched.UnionWith([Here, ParkType.Rehab]);
        BuildNew(IsNew);
        foreach (var tab in Enum.GetValues<EnclosureType>().Select(TabOf))
        {
            if (!builder.MustWait) return;
            if (!game.CanClick(tab)) continue;
            game.Click(tab);
            BuildNew(IsNew);
        }
        if (!builder.MustWait) return;
        if (traveller.Others.FirstOrDefault(park => !searched.Contains(park.Type)) is { } next) FlyTo(next);

        // Its card says how many he has bought for any of his parks.
        bool IsNew(IShopItem species) => game.Shop.GetBuyAmount(species) == 0;
    }

    /// <summary>Of what the window shows that his task has opened.</summary>
    private void BuildCheapest()
    {
        game.Run(0.6);
        if (shopper.FindOffers(static _ => true).MinBy(Shopper.PriceOf) is { } thing) builder.Build(Shopper.TemplateOf(thing), inARow: 3);
        else builder.MustWait = true;
    }
}
