/*
 * Walks a player who owns everything through each park and collects the rows of the content tables
 * that would give him nothing. The methods named FaultsOf yield one sentence for each bad row, and
 * ContentTests.AssertNo gets the whole list at the end, so one run names all faults found. These
 * methods are lazy and look at the park the player is in at that moment, so their results must be
 * drawn before he travels on. Some of them change stock, money or popups while they look, and put
 * these back before they finish.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Buildings.Travel;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Progress.PremiumAccount.Stamps;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Conditions;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Rehab;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Goods;

/// <summary>Goes through all that is sold or given as a player would, and names the rows of what he would get in vain.</summary>
public sealed class GoodsTests : PlayTest
{
    private const string Hospital = "park_zaz_rehab", Home = "park_main";

    private Tables Tables => game.Server.Services.GetRequiredService<Tables>();

    /// <summary>
    /// A fresh list at each call, so it shows what stands there now, and changes to the park don't
    /// disturb a loop over it.
    /// </summary>
    private List<GameEntity> Things => game.Service<IInstanceManager>().Own.EntityManager.GetEntities().ToList();

    /// <summary>He has all parks, and one of each thing in his warehouse.</summary>
    [Fact]
    public void What_is_sold_or_given_is_of_use_in_its_park()
    {
        var parks = new List<string>();
        game.Start(player =>
        {
            player.Level(60);
            foreach (var product in player.Feature<Catalogue>().All) player.Stock(product.Id);
            // False sorts before true, so the home park comes last. The journey then ends there,
            // where the check of the floors finds its enclosure.
            parks.AddRange(player.Feature<Tables>().Read<ParkRow>("parks").Select(static park => park.Id)
                .OrderBy(static park => park == Home));
            foreach (var park in parks) player.In(park);
            // The goat gives the hospital a patient whose shop can be checked. Going back to the
            // home park makes the placing below happen there.
            player.In(Hospital).Patient("animal_goat", 50).In(Home);
            foreach (var product in player.Feature<Catalogue>().All)
                if (product.ShopInfo?.ShopCategories.Contains("shop") == true) player.Place(product.ConstructionInfo!.ObjectId, 28, 28);
        });
        // Begins with all stacks of these three sorts, and each park strikes out what its
        // warehouse lists. One park is enough for a product; what is left at the end is listed
        // nowhere.
        var unlisted = game.Stock.GetProductsUnfiltered().Where(static stack => stack.ProductTemplate.Categories
            .Any(static sort => sort is ProductCategory.Construction or ProductCategory.Special or ProductCategory.Consumable))
            .Select(static stack => stack.ProductId).ToHashSet();
        var faults = new List<string>();
        foreach (var park in parks)
        {
            game.Go(park);
            // AddRange draws the results at once, while the player is still in this park. Kept for
            // later, they would be judged by another one.
            faults.AddRange(FaultsOfShop(park).Concat(FaultsOfThings(park)));
            var hierarchy = game.Service<IInstanceManager>().Current.ParkManager.ParkTemplate.MainCategories;
            unlisted.ExceptWith(new WarehouseListing(game.Service<IFactoryManager>(), hierarchy).Of(game.Stock.GetProducts(), [], "")
                .Select(static stack => stack.ProductId));
        }
        faults.AddRange(unlisted.Select(static product => $"products.tsv: {product}: no warehouse lists it."));
        // The floors and stamps are checked only when ToList runs, floors first, after the last
        // journey has brought the player home.
        ContentTests.AssertNo(faults.Concat(FaultsOfFloors()).Concat(FaultsOfStamps()).ToList());
    }

    /// <summary>The story may be far behind his level.</summary>
    [Fact]
    public void A_building_that_leads_elsewhere_does_so_as_soon_as_it_is_sold()
    {
        // Only the level and the buildings are given, no progress in the story. A travel module
        // that has no button to offer is then a fault.
        game.Start(static player => player.Level(40).Place("building_transport", 28, 28).Place("building_terrarium", 60, 20)
            .Place("building_aquarium", 60, 34).Place("building_noctarium", 60, 48));
        ContentTests.AssertNo(
            from thing in Things
            let way = thing.GetModules<ParkTravelModule>().FirstOrDefault()
            where way is not null && !way.GetButtonConfig().Any()
            select $"buildings.tsv: {TestGame.TemplateOf(thing)} leads nowhere.");
    }

    private IEnumerable<string> FaultsOfShop(string park)
    {
        // Only what has a price and stands in at least one category counts as sold.
        var sold = game.Shop.GetItems().OfType<ProductShopInfo>()
            .Where(static item => item is { Price: not null, Categories.Count: > 0 }).ToList();
        foreach (var item in sold.Where(item => game.Shop.GetConstructionControle(item, buyItem: false) is null))
            yield return $"{item.Id} can't be placed.";
        foreach (var building in sold.Select(TemplateOf).OfType<VOBuildingTemplate>())
            if (BaseParkManager.InRehab && (building.BuildingType == BuildingType.STORE || building.BuildingType == BuildingType.WASTE_BIN))
                yield return $"buildings.tsv: {building.Id}: no visitor comes to it in {park}.";
        var toys = sold.Where(item => TemplateOf(item) is VOEnclosureObjectTemplate { Type: EnclosureObjectType.Toy }).ToList();
        // Outside a hospital the filter lets nothing through, so toys are asked for only there. A
        // thing with a shop counts as a patient only if it has an animal's data.
        foreach (var patient in Things.Where(_ => BaseParkManager.InRehab).SelectMany(static thing => thing.GetModules<ShopEntityModule>()))
            if (patient.Owner.HasModule<Fennic.Features.Animals.AnimalDataProvider>() && !patient.ShopRehabFilter(toys).Any())
                yield return $"objects.tsv: the shop of {TestGame.NameOf(patient.Owner)} has no toy for it.";
    }

    private IEnumerable<string> FaultsOfThings(string park)
    {
        if (BaseParkManager.InRehab && !Things.Exists(static thing => thing.HasModule<AdvisorModule>()))
            yield return $"parks.tsv: nobody offers the advisor's menu in {park}.";
        foreach (var thing in Things)
        {
            if (thing.HasModule<BuildingDataProvider>() && thing.HasModule<UpgradeModule>()
                && !thing.GetModules<IUpgradeBonusHandler>().Any())
                yield return $"buildings.tsv: {TestGame.TemplateOf(thing)} has no till for its stages in {park}.";
            // The checks above apply to anything that stands here; from this point on only things
            // with a till go on.
            if (thing.GetModule<StoreModule>() is not { } store) continue;
            var before = store.Money;
            // The highest sum that full steps can reach without passing the cap. With a cap of 100
            // and steps of 30 it is 100 - 10 = 90, and at that sum the pin must already be red.
            store.Money = store.MoneyCap - store.MoneyCap % store.MoneyIncrease;
            // Run by hand, so that the pin answers to the new sum before it is read.
            store.UpdateSimulation();
            if (!store.MONEY_PIN.PinType.EndsWith("_red"))
                yield return $"buildings.tsv: {TestGame.TemplateOf(thing)} is full at {store.Money} of {store.MoneyCap}, and says nothing.";
            // Each till gets its own sum back, so the check doesn't leave money behind for later
            // ones.
            store.Money = before;
        }
    }

    /// <summary>One that he lacks is had at once, or in the season's shop.</summary>
    private IEnumerable<string> FaultsOfFloors()
    {
        var season = Tables.Cells("season_shop").Rows.SelectMany(static row => row).ToList();
        var home = game.Thing("enclosure_grass_small").GetModule<EnclosureDataProvider>()!;
        var floors = game.Service<IEnclosureGroundManager>().EnclosureGrounds
            .Where(floor => floor.AllowedEnclosureType == home.Template.Type)
            .Select(floor => game.Stock.GetProduct(floor.ProductId)!).ToList();
        // With a floor in stock the window would have no need to send him to the shop, so all are
        // taken away first. The preparation gave him one of each, and the end of this method
        // restores that.
        foreach (var floor in floors) floor.Count = 0;
        game.Service<Core.Messages.IMessageBus>().Publish(
            new Navigate(this, typeof(EnclosureGroundSelectionWindow), windowAction: new EnclosureGroundSelectionWindowAction(home)));
        game.Run(1);
        var window = game.Host.World.Find<EnclosureGroundSelectionWindow>()!;
        foreach (var floor in window.Object.FindAllBelow<EnclosureGroundViewModel>().ToList())
        {
            if (floor.ProductTemplate is not { } product) continue;
            floor.OnClick();
            // The space after the id keeps a short id from matching a longer one:
            // "product_id=ground_1 " isn't found in "product_id=ground_12 ". A floor that the
            // season's shop sells is let off even if the window points to the shop.
            if (window.ShopButton.ActiveSelf && !season.Exists(cell => cell.Contains($"product_id={product.Id} ")))
                yield return $"grounds.tsv: {floor.GroundTemplate!.Id} isn't sold where its window leads.";
        }
        foreach (var floor in floors) floor.Count = 1;
        window.OnCloseClicked();
        game.Run(1);
    }

    private IEnumerable<string> FaultsOfStamps()
    {
        var offers = game.Service<IPremiumAccountManager>().GetPremiumAccountStampTemplates();
        foreach (var offered in offers.SelectMany(static offer => offer.Products))
        {
            // Shown anew for each product, because all popups are closed at the end of each round.
            game.Service<Core.Messages.IMessageBus>().Show(new ShowPopupMessage(
                this, typeof(StampChooseAnimalNotification), null, new StampChooseAnimalNotificationData { StampTemplates = offers }));
            var shop = game.Popup<StampChooseAnimalNotification>();
            shop.OnProductClicked(game.Service<IProductManager>().GetTemplate(offered.ProductId));
            shop.OnAcceptButtonClicked();
            game.Run(0.5);
            // Accepting the chosen product must bring up the popup that buys it; anything else in
            // front, or nothing at all, is a fault.
            if (TestGame.FrontPopup is not BuyStampProductNotification)
                yield return $"premium.tsv: {offered.ProductId} isn't had for stamps.";
            game.ClosePopups();
        }
    }

    /// <summary>
    /// Gives null for a product without a construction plan. The callers pick by type, so such
    /// products drop out by themselves.
    /// </summary>
    private VOParkObjectTemplate? TemplateOf(ProductShopInfo item) => item.ProductTemplate.GetExtensionData<IConstructionPlan>() is { } plan
        ? game.Service<IFactoryManager>().GetTemplateByPlan(plan) : null;
}
