/*
 * Holds an action and how often it is granted: with Amount 3, Actions yields it three times.
 */
using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>A reward of a package, so many times.</summary>
internal sealed record PaymentItem(
    [property: JsonPropertyName("_id")] string Id, int Amount, [property: JsonPropertyName("payment_item")] PaymentItem.Template Item)
{
    [JsonIgnore]
    public IEnumerable<Entry> Actions => Enumerable.Repeat(Item.Action, Amount);

    /// <summary>
    /// Positions make the ids distinct: two actions under "x" become "x_0" and "x_1".
    /// </summary>
    public static IReadOnlyList<PaymentItem> ListOf(string id, IEnumerable<Entry> actions) =>
        [.. actions.Select((action, index) => new PaymentItem($"{id}_{index}", 1, new(action)))];

    internal sealed record Template(Entry Action);
}
