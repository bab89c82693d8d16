/*
 * Builds all products once, in the constructor, and from then on looks them up by id. The
 * constructor first loads the tables that link things to parks, packs, events, tasks and guilds,
 * because the builder methods read them from the fields. Each builder turns one kind of table row
 * into products: things to place start from Placeable, and what can be sold gets its terms from
 * Sale. The joined results pass through AfterItsTask and are keyed by id. GetProducts then hands
 * out the data, while GetTexts supplies the names and descriptions that the JSON of a product
 * leaves out.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>
/// All products. Whatever can stand in a park is one by itself, and so are the colour variants and parts of animals; only the rest is
/// written down in the table "products".
/// </summary>
internal sealed class Catalogue : IFeature
{
    /// <summary>Patients want their rest, and their meadow covers all land of the Animal Hospital.</summary>
    private static readonly IReadOnlyList<ParkType> StrollingParks = [.. Enum.GetValues<ParkType>().Except([ParkType.Rehab])];

    private readonly Tables tables;
    private readonly GameConstants constants;
    /// <summary>
    /// Being a lookup, it gives an empty list for an enclosure type that no park has, so such a
    /// product fits no park instead of causing an exception.
    /// </summary>
    private readonly ILookup<string, ParkType> parksOfEnclosures;
    private readonly Dictionary<string, IReadOnlyList<ParkType>> parksOfTeams;
    private readonly IReadOnlyList<Booster> boosters;
    private readonly IReadOnlyList<Event> events;
    /// <summary>
    /// Holds full product ids, with their prefix, as they are compared with Product.Id.
    /// </summary>
    private readonly HashSet<string> openedByTasks;
    /// <summary>
    /// Their ids lack the prefix "product_", which ForGuilds adds when it compares.
    /// </summary>
    private readonly List<GuildWare> ofGuilds;
    /// <summary>
    /// Filled last, as its builders need the other fields, and not changed afterwards.
    /// </summary>
    private readonly Dictionary<string, Product> products;

    public Catalogue(Tables tables, GameConstants constants)
    {
        (this.tables, this.constants) = (tables, constants);
        // Turns the table round: a park lists its enclosure types, but the builders ask in which
        // parks a type occurs.
        parksOfEnclosures = tables.Read<Park>("parks").SelectMany(park => park.EnclosureTypes, (park, type) => (park.Type, type))
            .ToLookup(pair => pair.type, pair => pair.Type);
        parksOfTeams = tables.Read<Team>("employees").ToDictionary(team => team.Id, team => team.Parks);
        boosters = tables.Read<Booster>("boosters");
        events = tables.Read<Event>("events");
        // Looks at what a task does on being accepted as well as at its rewards, since either can
        // unlock a product. Actions without a product id drop out.
        openedByTasks = [.. tables.Read<Lesson>("tasks").SelectMany(task => task.AcceptActions.Concat(task.Rewards))
            .Where(action => action.Type == "UnlockProductAction").Select(action => action.Text("product_id")).OfType<string>()];
        ofGuilds = [.. tables.Read<GuildWare>("guild").Where(row => row.Kind == "product")];
        // AfterItsTask runs before the products are keyed, so that the dictionary holds the marked
        // copies. Two products with the same id make ToDictionary throw, and the catalogue can't
        // be created.
        products = Animals().Concat(Enclosures()).Concat(EnclosureObjects()).Concat(Decorations()).Concat(Buildings()).Concat(Paths())
            .Concat(Guests()).Concat(EnclosureGrounds()).Concat(Others()).Select(AfterItsTask).ToDictionary(product => product.Id);
    }

    public IEnumerable<Product> All => products.Values;

    /// <summary>
    /// For ids that have to exist: an unknown one ends in a Refusal. Use Find where a missing
    /// product is an ordinary case.
    /// </summary>
    public Product this[string id] => Find(id) ?? throw new Refusal($"There is no product \"{id}\".");

    /// <summary>The id of what is bought to place such a thing.</summary>
    /// <param name="variant">Its colour, if it has another than most.</param>
    public static string IdOf(string thing, string? variant = null) => variant is null ? $"product_{thing}" : $"product_{thing}_{variant}";

    /// <returns>None if there is no such product any more.</returns>
    public Product? Find(string id) => products.GetValueOrDefault(id);

    [Templates("products")]
    public object GetProducts() => new { Templates = products.Values };

    /// <summary>Parts are named and described by what they are a part of.</summary>
    [Texts]
    public IEnumerable<Text> GetTexts()
    {
        // A product lists its description keys in order of preference, and the first that has a
        // row wins. A decoration tries its own id, then its subtype. Without a match only the name
        // is sent.
        var descriptions = tables.Read<Description>("descriptions").ToDictionary(text => text.Id);
        foreach (var product in products.Values.Where(product => product.ConvertibleInfo is null))
        {
            // The id already starts with "product_", so the key has it twice: "product_bench"
            // gives "product_product_bench_name".
            yield return new Text($"product_{product.Id}_name", product.NameEn, product.NameDe);
            if (product.Description.Select(descriptions.GetValueOrDefault).FirstOrDefault(text => text is not null) is { } description)
                yield return new Text($"product_{product.Id}_info_text", description.En, description.De);
        }
    }

    private IEnumerable<Product> Animals()
    {
        // A species that names a variant missing here makes the lookup below throw while the
        // catalogue is being built.
        var variants = tables.Read<Variant>("variants").ToDictionary(variant => variant.Id);
        foreach (var species in tables.Read<Species>("species"))
        {
            // The increase constant counts levels, not animals: one more may be bought each time
            // that many levels have passed, up to the maximum.
            var shop = Sale(species.Price, species.Level, "animal", species.EnclosureType) with
            {
                BuyLimitStart = (int)constants["animal_buy_limit_start"],
                BuyLimitIncrease = (int)constants["animal_buy_limit_levels"],
                BuyLimitIncreaseAmount = 1,
                BuyLimitMax = (int)constants["animal_buy_limit_max"],
            };
            // The base for the part and the colour variants below. They are copies, so whatever is
            // added here reaches them too unless they override it.
            var animal = Placeable(species, "Animal", species.PlacementXp) with
            {
                Rarity = species.Rarity,
                ParkTypes = [.. parksOfEnclosures[species.EnclosureType]],
                ShopInfo = shop,
            };
            yield return animal;
            yield return Part(animal, (int)constants["part_amount"]);
            // The id has the same form as IdOf(thing, variant) gives, and the two must stay alike.
            // A variant takes the higher of the two rarities, so it is never more common than its
            // species. It has no price or shop category, but keeps the selling price worked out
            // from the species. ObjectId stays that of the species too, and VariantId tells the
            // colours apart.
            foreach (var variant in species.Variants.Select(variant => variants[variant]))
                yield return animal with
                {
                    Id = $"{animal.Id}_{variant.Id}",
                    Skin = $"{animal.Skin}_{variant.Id}",
                    NameEn = $"{animal.NameEn}, {variant.NameEn.ToLowerInvariant()}",
                    NameDe = $"{animal.NameDe}, {variant.NameDe.ToLowerInvariant()}",
                    Rarity = (ProductRarity)Math.Max((int)animal.Rarity, (int)variant.Rarity),
                    ConstructionInfo = animal.ConstructionInfo! with { VariantId = variant.Id },
                    ShopInfo = shop with { Price = null, ShopCategories = [] },
                };
        }
    }

    /// <summary>
    /// The type "water" lets an enclosure stand on water, though GroundPlaceable keeps its default.
    /// The type "rehab" gets no ShopInfo, so it is neither bought nor sold.
    /// </summary>
    private IEnumerable<Product> Enclosures() => tables.Read<Enclosure>("enclosures").Select(enclosure =>
        Placeable(enclosure, "Enclosure", enclosure.PlacementXp, "enclosure", water: enclosure.Type == "water") with
        {
            ParkTypes = enclosure.Parks,
            ShopInfo = enclosure.Type == "rehab" ? null : Sale(enclosure.Price, enclosure.Level, "enclosure", enclosure.Type),
        });

    /// <summary>
    /// Parks follow from the enclosure type that the object belongs to. Its own type decides the
    /// construction type, and a lair is also listed under "shelter".
    /// </summary>
    private IEnumerable<Product> EnclosureObjects() => tables.Read<EnclosureObject>("objects").Select(thing =>
        Placeable(thing, thing.Type == "deco" ? "EnclosureDeco" : "EnclosureObject", thing.PlacementXp, thing.Type) with
        {
            ParkTypes = [.. parksOfEnclosures[thing.EnclosureType]],
            ShopInfo = thing.Type == "lair"
                ? Sale(thing.Price, thing.Level, "enclosure", thing.EnclosureType, "shelter")
                : Sale(thing.Price, thing.Level, "enclosure", thing.EnclosureType),
        });

    /// <summary>
    /// ForGuilds relies on ShopInfo being there, so Sale has to be applied first. The limit doesn't
    /// grow with the level here, as BuyLimitIncrease stays 0 unless ForGuilds sets it.
    /// </summary>
    private IEnumerable<Product> Decorations() => tables.Read<Decoration>("decorations").Select(decoration => ForGuilds(
        Placeable(decoration, "Decoration", decoration.PlacementXp, decoration.Subtype) with
        {
            ParkTypes = StrollingParks,
            ShopInfo = Sale(decoration.Price, decoration.Level, ["decoration", decoration.Subtype, .. SeasonOf(decoration.Event)]) with
            {
                BuyLimitStart = decoration.BuyLimit,
                BuyLimitIncreaseAmount = 1,
                EventId = decoration.Event,
            },
        }));

    /// <summary>
    /// A limit of "1 4" becomes a start of 1 and one more every 4 levels, and "1" a start of 1 that
    /// doesn't grow. Without a limit the start is Unlimited. A ticket office has no terms of sale
    /// at all.
    /// </summary>
    private IEnumerable<Product> Buildings() => tables.Read<Building>("buildings").Select(building =>
        Placeable(building, "Building", building.PlacementXp, building.BuildingType) with
        {
            ParkTypes = building.Parks,
            ShopInfo = building.BuildingType == "ticket_office" ? null
                : Sale(building.Price, building.Level, "building", CategoryOf(building.BuildingType)) with
                {
                    BuyLimitStart = building.BuyLimit?.Start ?? ShopTerms.Unlimited,
                    BuyLimitIncrease = building.BuyLimit?.LevelsPerMore ?? 0,
                    BuyLimitIncreaseAmount = 1,
                },
        });

    /// <summary>
    /// Paths give no experience for being placed, and the two named grounds can also lie on water.
    /// </summary>
    private IEnumerable<Product> Paths() => tables.Read<Path>("paths").Select(path =>
        Placeable(path, "Ground", 0, "path", water: path.Id is "ground_planks" or "ground_harbour") with
        {
            ParkTypes = path.Parks,
            ShopInfo = Sale(path.Price, path.Level, "building", "path"),
        });

    /// <summary>
    /// Guests have no ShopInfo, so FilterCategories has to say where they appear in the warehouse.
    /// </summary>
    private IEnumerable<Product> Guests() =>
        tables.Read<Character>("characters").Where(character => character.Kind == "guest")
            .Select(guest => Placeable(guest, "NPC", 0, "guest") with
            {
                ParkTypes = StrollingParks,
                FilterCategories = ["building", "feature"],
            });

    /// <summary>
    /// A ground has no ConstructionInfo, and its empty category list puts it under no tab although
    /// it has a price. All grounds share one description key.
    /// </summary>
    private IEnumerable<Product> EnclosureGrounds() => tables.Read<EnclosureGround>("grounds").Select(ground => new Product
    {
        Id = $"product_enclosure_ground_{ground.Id}",
        NameEn = ground.NameEn,
        NameDe = ground.NameDe,
        Description = ["enclosure_ground"],
        Categories = ["enclosureGround"],
        Skin = $"icon_product_enclosure_ground_{ground.Id}",
        MinLevel = ground.Level,
        ParkTypes = [.. parksOfEnclosures[ground.EnclosureType]],
        ShopInfo = Sale(ground.Price, ground.Level),
    });

    private IEnumerable<Product> Others() => tables.Read<Other>("products").Select(row =>
    {
        // Stands in for missing data, so that the lookups below need no check for null.
        var data = row.Data ?? new Entry("", default);
        // The id must contain an underscore, as its second word is the first description key:
        // "product_a_b" gives "a", with the category to fall back on. Without a price there is no
        // ShopInfo. The parks are those of the team if the row names a known one, otherwise all.
        var product = new Product
        {
            Id = row.Id,
            NameEn = row.NameEn,
            NameDe = row.NameDe,
            Description = [row.Id.Split('_')[1], row.Category],
            Categories = [row.Category],
            Skin = $"icon_{row.Id}",
            Rarity = row.Rarity,
            MinLevel = row.Level,
            ShopInfo = row.Price is null ? null : Sale(row.Price, row.Level),
            ConsumableEffects = row.Category == "consumable" ? row.Effects : null,
            EmployeeInfo = data.Text("employee_team_id") is { } team ? new EmployeeInfo(team, data.Whole("hire_duration")) : null,
            PremiumInfo = data.Text("premium_tier") is { } tier ? new PremiumInfo(tier, data.Whole("days")) : null,
            ParkTypes = parksOfTeams.GetValueOrDefault(data.Text("employee_team_id") ?? "") ?? Enum.GetValues<ParkType>(),
            AvatarInfo = data.Text("group") is { } group
                ? new AvatarInfo(data.Whole("equipment_type"), group,
                    AvatarInfo.Colour.Parse(data.Text("base_color")!), AvatarInfo.Colour.Parse(data.Text("shadow_color")!))
                : null,
        };
        // A row with a result is a piece of something else and shows the icon of that result.
        // PacksWith needs the rarity and parks, so the product has to be complete before this
        // step.
        return data.Text("result") is not { } result ? product : product with
        {
            Skin = $"icon_{result}",
            ConvertibleInfo = new ConvertibleInfo(result, data.Whole("required_amount")),
            CraftingInfo = new CraftingInfo(data.Whole("required_dust"), data.Whole("dust_gain")),
            InBooster = PacksWith(product),
        };
    });

    /// <summary>
    /// Sets what all placeable things have in common. Parks and terms of sale are left to the
    /// caller; without them the product fits all parks and has no ShopInfo. The kind is only a
    /// second description key, used if the thing has no text of its own.
    /// </summary>
    private static Product Placeable(Ware ware, string type, int placementXp, string? kind = null, bool water = false) => new()
    {
        Id = $"product_{ware.Id}",
        NameEn = ware.NameEn,
        NameDe = ware.NameDe,
        Description = kind is null ? [ware.Id] : [ware.Id, kind],
        Categories = ["construction"],
        Skin = $"icon_product_{ware.Id}",
        MinLevel = ware.Level,
        ConstructionInfo = new ConstructionInfo(ware.Id, type, placementXp, WaterPlaceable: water),
    };

    /// <summary>A piece of an animal. The rarer the animal, the more its dust is worth.</summary>
    private Product Part(Product animal, int needed)
    {
        // Doubles with each step of rarity: value 0 gives 2 and value 3 gives 16. A missing piece
        // costs three times as much, here 6 and 48, so milling one piece never pays for another.
        var dust = 2 << (int)animal.Rarity;
        // Rarity, parks and icon stay those of the animal. ConstructionInfo and ShopInfo are
        // cleared, because a part can be neither placed nor traded in the shop.
        return animal with
        {
            Id = $"{animal.Id}_part",
            Categories = ["convertible"],
            ConstructionInfo = null,
            ShopInfo = null,
            ConvertibleInfo = new ConvertibleInfo(animal.Id, needed),
            CraftingInfo = new CraftingInfo(3 * dust, dust),
            InBooster = PacksWith(animal),
        };
    }

    private ShopInfo Sale(Price? price, int level, params IReadOnlyList<string> categories)
    {
        // Brings both currencies to coins, as the selling price is in coins. A missing price, or
        // one of another kind, counts as 0, and so the product sells for nothing.
        var coins = price switch
        {
            BalancePrice(var amount, Currency.Default) => amount,
            BalancePrice(var amount, Currency.Premium) => amount * constants["default_to_premium_factor"],
            _ => 0,
        };
        // The cast cuts off fractions: at a sell_percent of 30, a price of 55 coins gives 16.5 and
        // so 16.
        return new ShopInfo(price, (long)(coins * constants["sell_percent"] / 100), level, categories);
    }

    /// <summary>What only guilds can buy is sold by the level of a member, not by that of the player.</summary>
    private Product ForGuilds(Product product) => ofGuilds.Find(row => product.Id == $"product_{row.Id}") is { } row ? product with
    {
        ShopInfo = product.ShopInfo! with
        {
            // Setting GuildMinLevel is what makes ShopInfo.GuildTerms exist. The level in the
            // table is that of the guild, whereas the member's level comes from the terms.
            // Product.MinLevel keeps the decoration's own level.
            MinLevel = row.Terms.Whole("member_level"), GuildMinLevel = row.Level, DescriptionCategory = row.Terms.Text("category"),
            BuyLimitIncrease = row.Terms.Whole("levels_per_more"),
            ShopCategories = [.. product.ShopInfo.ShopCategories, "guild"],
        },
    } : product;

    /// <summary>What is the reward of a task isn't sold before.</summary>
    private Product AfterItsTask(Product product) => product.ShopInfo is { } shop && openedByTasks.Contains(product.Id)
        ? product with { ShopInfo = shop with { UnlockRequired = true } } : product;

    /// <summary>
    /// A pack counts if it gives the product's rarity a weight above 0 and shares at least one park
    /// with it. A rarity that the pack doesn't list counts as 0. With no such pack the list is
    /// empty, not null, and InFriendGift is false.
    /// </summary>
    private IReadOnlyList<string> PacksWith(Product product) =>
    [
        .. from booster in boosters
           where booster.Rarities.GetValueOrDefault(Wire.Key($"{product.Rarity}")) > 0 && booster.Parks.Intersect(product.ParkTypes).Any()
           select booster.Id,
    ];

    /// <summary>The tab of the shop that an event brings for its decorations.</summary>
    private IEnumerable<string> SeasonOf(string? eventId) => events.Where(row => row.Id == eventId)
        .SelectMany(row => row.Effect).Select(effect => effect.Text("shop_category")).OfType<string>();

    /// <summary>
    /// Translates the two building types whose shop category has another name. A new type lands in
    /// "feature" unless it gets a case here.
    /// </summary>
    private static string CategoryOf(string buildingType) => buildingType switch
    {
        "store" => "shop",
        "waste_bin" => "wastebin",
        _ => "feature",
    };

    /// <summary>
    /// The columns that Placeable needs. A row type has to derive from it to be built that way.
    /// </summary>
    private abstract record Ware(string Id, string NameEn, string NameDe, int Level);

    private sealed record Species(
        string Id, string NameEn, string NameDe, int Level, Price Price, string EnclosureType, ProductRarity Rarity, int PlacementXp,
        IReadOnlyList<string> Variants) : Ware(Id, NameEn, NameDe, Level);

    private sealed record GuildWare(string Kind, string Id, int Level, string Data)
    {
        /// <summary>
        /// Parsed anew at each access, so keep the result if it is needed often.
        /// </summary>
        public Entry Terms => Entry.Parse(Data);
    }

    private sealed record Enclosure(
        string Id, string NameEn, string NameDe, int Level, Price Price, string Type, IReadOnlyList<ParkType> Parks, int PlacementXp)
        : Ware(Id, NameEn, NameDe, Level);

    /// <summary>
    /// EnclosureType says where the object belongs, Type what it is.
    /// </summary>
    private sealed record EnclosureObject(
        string Id, string NameEn, string NameDe, int Level, Price Price, string EnclosureType, string Type, int PlacementXp)
        : Ware(Id, NameEn, NameDe, Level);

    private sealed record Decoration(
        string Id, string NameEn, string NameDe, int Level, Price Price, string Subtype, int PlacementXp, int BuyLimit = ShopTerms.Unlimited,
        string? Event = null) : Ware(Id, NameEn, NameDe, Level);

    /// <summary>
    /// BuyLimit is null for a building without a limit.
    /// </summary>
    private sealed record Building(
        string Id, string NameEn, string NameDe, int Level, Price Price, string BuildingType, IReadOnlyList<ParkType> Parks,
        int PlacementXp, BuyLimit? BuyLimit) : Ware(Id, NameEn, NameDe, Level);

    private sealed record Path(string Id, string NameEn, string NameDe, int Level, Price Price, IReadOnlyList<ParkType> Parks)
        : Ware(Id, NameEn, NameDe, Level);

    /// <summary>
    /// Rows of a kind other than "guest" don't become products.
    /// </summary>
    private sealed record Character(string Id, string NameEn, string NameDe, int Level, string Kind) : Ware(Id, NameEn, NameDe, Level);

    /// <summary>
    /// Not a Ware, because a ground is no object of its own in a park and doesn't go through
    /// Placeable.
    /// </summary>
    private sealed record EnclosureGround(string Id, string NameEn, string NameDe, int Level, Price Price, string EnclosureType);

    /// <summary>
    /// Price is null for what the shop doesn't deal in. What Data has to contain depends on the
    /// sort of product.
    /// </summary>
    private sealed record Other(
        string Id, string NameEn, string NameDe, int Level, Price? Price, string Category, ProductRarity Rarity, Entry? Data,
        IReadOnlyList<Entry> Effects);

    private sealed record Variant(string Id, string NameEn, string NameDe, ProductRarity Rarity);

    /// <summary>
    /// The keys of Rarities are in the form that Wire.Key makes of a rarity's name.
    /// </summary>
    private sealed record Booster(string Id, IReadOnlyDictionary<string, int> Rarities, IReadOnlyList<ParkType> Parks);

    private sealed record Park(ParkType Type, IReadOnlyList<string> EnclosureTypes);

    private sealed record Team(string Id, IReadOnlyList<ParkType> Parks);

    private sealed record Event(string Id, IReadOnlyList<Entry> Effect);

    private sealed record Lesson(IReadOnlyList<Entry> AcceptActions, IReadOnlyList<Entry> Rewards);

    /// <summary>
    /// Its id is matched with the keys in Product.Description, not with product ids.
    /// </summary>
    private sealed record Description(string Id, string En, string De);
}
