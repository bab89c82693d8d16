using Halvorn.Fennic.Server.Features.Products;

namespace Halvorn.Fennic.Server.Features.Collections;

/// <summary>Things that bring a reward when all of them stand in a player's parks. They open one by one.</summary>
internal sealed class CollectionTemplates(Tables tables, Catalogue catalogue) : IFeature
{
    [Templates("products")]
    public IEnumerable<object> GetProductCollections() =>
        from row in tables.Read<Row>("collections")
        let products = row.Objects.Select(id => catalogue[$"product_{id}"]).ToList()
        select new
        {
            _id = row.Id,
            row.Category,
            ProductIds = products.Select(product => product.Id),
            Reward = Entry.Parse($"GrantBalanceAction amount={row.Diamonds} currency=premium"),
            ParkTypes = products.SelectMany(product => product.ParkTypes).Distinct(),
            Available = false,
        };

    private sealed record Row(string Id, string Category, IReadOnlyList<string> Objects, int Diamonds);
}
