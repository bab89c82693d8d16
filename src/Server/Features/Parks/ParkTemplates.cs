/*
 * Reads the tables of parks and extensions once, when it is constructed, and answers from memory
 * afterwards. Rows are looked up by template id or by the building that opens a park, and
 * GetParkTemplates turns the same rows into what the client gets, adding the shop's categories for
 * each park.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Extensions;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>The kinds of park and the pieces of land in them.</summary>
internal sealed class ParkTemplates(Tables tables) : IFeature
{
    /// <summary>
    /// Serves both as the id in the table and as the key under which a player's main park is
    /// stored. Without such a row, laying out a new player's park is refused.
    /// </summary>
    public const string Main = "park_main";

    private readonly IReadOnlyList<ParkRow> parks = tables.Read<ParkRow>("parks");
    private readonly ILookup<string, ExtensionRow> extensions = tables.Read<ExtensionRow>("extensions").ToLookup(row => row.Park);

    public IEnumerable<string> Ids => parks.Select(static park => park.Id);

    /// <summary>
    /// An unknown id is refused rather than returned as null, so callers can also use this to check
    /// what a client sends.
    /// </summary>
    public ParkRow this[string template] =>
        parks.FirstOrDefault(park => park.Id == template) ?? throw new Refusal($"There is no park \"{template}\".");

    public IEnumerable<ParkRow> Inside(string building) => parks.Where(park => park.OpenedBy == building);

    /// <summary>
    /// The lookup gives an empty sequence for a park without extensions, and for an unknown id too.
    /// </summary>
    public IEnumerable<ExtensionRow> ExtensionsOf(string template) => extensions[template];

    /// <summary>
    /// An extension without a price goes out as costing 0, whereas a park without one keeps null,
    /// which BuyPark treats as not for sale.
    /// </summary>
    [Templates("park", "getTemplates")]
    public object GetParkTemplates() => new
    {
        Templates = parks.Select(park => new
        {
            _id = park.Id,
            park.Type,
            Extensions = extensions[park.Id].Select(extension => new
            {
                ExtensionId = extension.Id,
                Price = extension.Price ?? new BalancePrice(0),
                extension.Level,
                extension.Width,
                extension.Height,
                extension.CellX,
                extension.CellY,
                UnlockedByAction = false,
                extension.InitiallyUnlocked,
                extension.Debris,
                extension.OverrideTerrain,
                extension.ExcludeEnclosure,
                extension.SpaceIncrease,
                EnclosureObjectSpaceIncrease = extension.ObjectSpaceIncrease,
                extension.DecoSpaceIncrease,
            }),
            SceneName = park.Id,
            Price = park.Price is null ? null : park.Price with { MinLevel = park.Level },
            Unlock = park.Feature == "" ? null : park.Feature,
            MainCategories = CategoriesOf(park),
        }),
    };

    /// <summary>What the shop is divided into while the player is in this park.</summary>
    private static IEnumerable<object> CategoriesOf(ParkRow park) =>
    [
        new { Category = "animal", SubCategories = park.EnclosureTypes },
        new { Category = "enclosure", SubCategories = park.EnclosureTypes },
        new { Category = "building", SubCategories = (string[])["path", "shop", "feature", "wastebin"] },
        .. park.Type == ParkType.Rehab ? (object[])[] :
        [
            new
            {
                // Parks of the type Rehab get an empty array instead, so this category is missing
                // from their shop.
                Category = "decoration",
                SubCategories = (string[])["flower", "bush", "tree", "border", "bench", "lantern", "fountain", "playground", "archway", "sign",
                    "toilet", "locomotive", "special", "emblem"],
            },
        ],
    ];
}
