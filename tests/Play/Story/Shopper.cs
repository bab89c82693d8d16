using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Story;

/// <summary>Finds something nice for his park when nobody asks for anything: what he has been given, company for his animals, decorations.</summary>
internal sealed class Shopper(TestGame game, Builder builder)
{
    /// <summary>How many decorations of a kind he buys at once.</summary>
    private const int InARow = 3;

    /// <summary>How many times its price an animal of a new species costs at most, with an enclosure.</summary>
    private const int WithHome = 2;

    private static readonly string[] Departments = ["Flowers", "Bushes", "Trees", "Specials"];

    private int beautified;

    private IEntityManager Park => game.Service<IInstanceManager>().Own.EntityManager;

    public static string TemplateOf(IShopItem item) => $"{item.Id}"["product_".Length..];

    public static long PriceOf(IShopItem item) => item.Price!.Amount;

    /// <summary>One of these, as long as he keeps so many coins.</summary>
    public void Treat(long savings)
    {
        builder.MustWait = false;
        // A larger till pays for itself.
        if (!Unpack() && !PrepareForBabies(savings) && !Enlarge(savings * 8 / 9) && !Befriend(savings)) Beautify(savings);
    }

    /// <summary>Buys decorations, of another sort each time.</summary>
    public void Beautify(long savings)
    {
        game.OpenShop("Decorations", Departments[beautified++ % Departments.Length]);
        if (FindOffers(item => PriceOf(item) * InARow <= game.Coins - savings).MaxBy(PriceOf) is { } thing) builder.Build(TemplateOf(thing), InARow);
        else builder.MustWait = true;
    }

    /// <summary>Leafs through the shop until it offers something of that kind to him. None if it doesn't.</summary>
    public List<IShopItem> FindOffers(Func<IShopItem, bool> isWanted)
    {
        for (game.Run(0.6); ;)
        {
            var offers = game.Cards.Select(static card => card.Item!).Where(item => item.Price is IPrice { Currency: Currency.Default }
                && item.GetLockedState() is ShopItemLockedReason.Unlocked or ShopItemLockedReason.InsufficientBalance && isWanted(item)).ToList();
            if (offers is not [] || !TurnPage(game.ShopWindow!)) return offers;
        }
    }

    /// <summary>Puts something into the park that lies in the warehouse.</summary>
    private bool Unpack()
    {
        var here = game.Service<IInstanceManager>().Own.ParkManager.ParkTemplate.Type;
        var homes = FindHomes();
        var gift = game.Stock.GetProducts().FirstOrDefault(stack => stack.Count > 0 && stack.ProductTemplate.ParkTypes.Contains(here)
            && stack.ProductTemplate.GetExtensionData<IConstructionPlan>() is { } plan
            && (plan.Category is ConstructionCategory.Decoration or ConstructionCategory.Building
                || plan.Category == ConstructionCategory.Animal && homes.ContainsKey(plan.ObjectId)));
        if (gift is null) return false;
        var (name, thing) = (gift.ProductTemplate.Translation, gift.ProductTemplate.GetExtensionData<IConstructionPlan>()!.ObjectId);
        game.OpenWarehouse();
        while (!game.CanClick(name))
            if (!TurnPage(game.WarehouseWindow!))
            {
                game.Click("Close");
                game.Run(1);
                return false;
            }
        builder.Build(thing, Math.Min(gift.Count, InARow), homes.GetValueOrDefault(thing).Home);
        return true;
    }

    /// <summary>Babies come in the park where their parents live, so he builds its nursery while there is room for it.</summary>
    private bool PrepareForBabies(long savings)
    {
        var here = game.Service<IInstanceManager>().Own.ParkManager.ParkTemplate.Type;
        if (here == ParkType.Main || game.Things(PreparedPairs.Nursery) is not []) return false;
        game.OpenShop("Buildings", "Facilities");
        if (FindOffers(item => TemplateOf(item) == PreparedPairs.Nursery && PriceOf(item) <= game.Coins - savings) is not [])
        {
            builder.Build(PreparedPairs.Nursery);
            return true;
        }
        game.Click("Close");
        game.Run(1);
        return false;
    }

    /// <summary>Has a till made larger, which fills while he is away.</summary>
    private bool Enlarge(long savings)
    {
        var till = Park.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).Select(static house => house.GetModule<UpgradeModule>()).OfType<UpgradeModule>()
            .Where(house => house.Owner.GetModule<EntityConstructionModule>() is not { UnderConstruction: true }
                && !house.IsUpgrading() && house.NextUpgradeAllowed()
                && house.GetNextPossibleUpgrade()!.GetPrice() is IPrice { Currency: Currency.Default } price && price.Amount <= game.Coins - savings)
            .MinBy(static house => house.GetNextPossibleUpgrade()!.GetPrice()!.Amount);
        if (till is null) return false;
        builder.Upgrade(till.Owner);
        builder.Site = null;
        return true;
    }

    /// <summary>Buys company for his animals, the cheapest first, or a species that is new to his park. That may need a home first.</summary>
    private bool Befriend(long savings)
    {
        var homes = FindHomes();
        var friends = homes.Keys.Select(species => game.Shop.GetItem($"product_{species}")).OfType<IShopItem>()
            .Where(item => item.Price is IPrice { Currency: Currency.Default } && item.GetLockedState() == ShopItemLockedReason.Unlocked
                && PriceOf(item) <= game.Coins - savings);
        if (friends.MinBy(PriceOf) is { } friend)
        {
            var (home, room) = homes[TemplateOf(friend)];
            game.OpenShop("Animals", Deeds.TabOf(home.GetModule<EnclosureDataProvider>()!.Template.Type));
            builder.Build(TemplateOf(friend), Math.Min(room, (game.Coins - savings) / PriceOf(friend)), home);
            return true;
        }
        if (Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
            .Any(static home => home.GetModule<EnclosureDataProvider>()!.UnderConstruction)) return false;
        game.OpenShop("Animals");
        var strangers = FindOffers(item => game.Things(TemplateOf(item)) is [] && PriceOf(item) * WithHome <= game.Coins - savings);
        if (strangers is not [])
        {
            builder.Build(TemplateOf(strangers.MaxBy(PriceOf)!));
            return true;
        }
        game.Click("Close");
        game.Run(1);
        return false;
    }

    /// <summary>The species that have room for more, with an enclosure for so many.</summary>
    private Dictionary<string, (GameEntity Home, int Room)> FindHomes() =>
        (from home in Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).Select(static home => home.GetModule<EnclosureContainerModule>()!)
         let animals = home.GetContainedModules<AnimalDataProvider>().ToList()
         where animals is not []
         let room = RoomFor(animals.ConvertAll(static animal => animal.Template.ToLodger()), home.DataProvider.Data.Space)
         where room > 0
         group (home.Owner, room) by animals[0].TemplateName).ToDictionary(static homes => homes.Key, static homes => homes.First());

    /// <returns>How many more of the first one's species can live there.</returns>
    private static int RoomFor(List<Lodger> lodgers, int space)
    {
        var (newcomer, before) = (lodgers[0], lodgers.Count);
        while (newcomer.HasRoomAmong(lodgers, space) && !newcomer.HasEnoughMatesAmong(lodgers)) lodgers.Add(newcomer);
        return lodgers.Count - before;
    }

    /// <returns>Whether there was another one.</returns>
    private bool TurnPage(Component window)
    {
        var arrow = window.Object.FindAllBelow<SwipeListPager>().SelectMany(static pager => pager.Object.FindAllBelow<IconButton>())
            .FirstOrDefault(static button => button is { Icon: "arrow-right", Usable: true });
        if (arrow is null) return false;
        game.Click(arrow);
        game.Run(0.6);
        return true;
    }
}
