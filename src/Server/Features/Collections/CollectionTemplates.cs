/*
 * Builds the collections from the table "collections" when it is created, and hands them out by
 * id, as templates and with their names as texts. Each is built as not available, so Collectors
 * lets a player redeem it only once his album has it open.
 */
using Halvorn.Fennic.Server.Features.Items;

namespace Halvorn.Fennic.Server.Features.Collections;

/// <summary>Knows the collections. They open one by one.</summary>
internal sealed class CollectionTemplates(Tables tables, Catalogue catalogue) : IFeature
{
    /// <summary>
    /// The park types are those of its products, each named once. A row with 50 diamonds gets the
    /// reward "GrantBalanceAction amount=50 currency=premium".
    /// </summary>
    private readonly List<Collection> collections =
    [
        .. from row in tables.Read<Row>("collections")
           let products = row.Objects.Select(id => catalogue[Catalogue.IdOf(id)]).ToList()
           select new Collection(
               row.Id, row.Category, products.ConvertAll(product => product.Id),
               Entry.Parse($"GrantBalanceAction amount={row.Diamonds} currency=premium"),
               [.. products.SelectMany(product => product.ParkTypes).Distinct()], Available: false),
    ];

    public Collection this[string id] =>
        collections.Find(known => known.Id == id) ?? throw new Refusal($"There is no collection \"{id}\".");

    [Templates("products")]
    public IEnumerable<Collection> GetProductCollections() => collections;

    /// <summary>
    /// Reads the table again, as a Collection doesn't keep its names.
    /// </summary>
    [Texts]
    public IEnumerable<Text> GetTexts() =>
        tables.Read<Row>("collections").Select(row => new Text($"{row.Id}_name", row.NameEn, row.NameDe));

    private sealed record Row(string Id, string NameEn, string NameDe, string Category, IReadOnlyList<string> Objects, int Diamonds);
}
