namespace Halvorn.Fennic.Rules.Collections;

/// <summary>When a collection is full, and when it pays.</summary>
public static class Collecting
{
    /// <summary>The products that stand in one of the player's parks, in their order. Another colour is another product.</summary>
    /// <param name="products">Those of the collection.</param>
    /// <param name="builds">What a product becomes; no object if it can't be placed.</param>
    /// <param name="placed">All that stands in his parks.</param>
    public static List<string> Collected(
        IEnumerable<string> products, Func<string, (string? Object, string? Variant)> builds,
        IEnumerable<(string Object, string? Variant)> placed) =>
    [
        .. from product in products
           let wanted = builds(product)
           where placed.Any(thing => thing.Object == wanted.Object && (thing.Variant ?? "") == (wanted.Variant ?? ""))
           select product,
    ];

    public static bool MayRedeem(bool available, bool redeemed, int collected, int needed) => available && !redeemed && collected == needed;
}
