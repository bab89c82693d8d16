/*
 * Serves the "promo" rows of the table "premium", both as templates that show the client what an
 * invitation brings and as an action that gives it. Money and products are filtered out of the
 * same list of actions, so what is shown and what is given stay alike.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Promos;

/// <summary>Presents for players who were invited.</summary>
internal sealed class Promos(Tables tables, Payments payments) : IFeature
{
    /// <summary>
    /// Keyed by id for the action's lookup; two promo rows with the same id would throw when the
    /// feature is created.
    /// </summary>
    private readonly Dictionary<string, Row> presents =
        tables.Read<Row>("premium").Where(row => row.Kind == "promo").ToDictionary(row => row.Id);

    [Templates("promo")]
    public IEnumerable<object> GetPromoRewards() => presents.Values.Select(present => new
    {
        _id = present.Id, GrantedBalance = present.Money, GrantedProducts = present.Products,
    });

    /// <summary>An id that is none brings nothing, as in the game.</summary>
    [Action]
    public void GrantReferrerReward(Player player, string promoRewardId, ReportedIds reported)
    {
        if (!presents.TryGetValue(promoRewardId, out var present)) return;
        foreach (var grant in present.Money)
            payments.Give(player, grant.Whole("amount"), Enum.Parse<Currency>(grant.Text("currency")!, ignoreCase: true));
        // Listed first, because the number of products is needed to read the client's stack ids,
        // which are then paired with them by position.
        var products = present.Products.ToList();
        foreach (var (product, stack) in products.Zip(reported.GetList("user_product_ids", products.Count)))
            player.Get<Stock>().Add(product.Text("product_id")!, product.Whole("amount"), player.Now, id: stack);
    }

    /// <summary>
    /// An action of any type other than these two is neither shown nor given.
    /// </summary>
    private sealed record Row(string Kind, string Id, IReadOnlyList<Entry> Actions)
    {
        public IEnumerable<Entry> Money => Actions.Where(action => action.Type == "GrantBalanceAction");
        public IEnumerable<Entry> Products => Actions.Where(action => action.Type == "AddProductAction");
    }
}
