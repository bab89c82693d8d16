/*
 * Describes a reward with its count and unfolds it into single actions: an Amount of 3 yields the
 * same action object three times, and without a PaymentItem there are none.
 */
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>A reward that comes with a purchase, so many times.</summary>
public sealed class VOPaymentItemAmount
{
    [JsonProperty("_id")]
    public string Id { get; set; } = "";

    public int Amount { get; set; } = 1;

    public VOPaymentItemTemplate? PaymentItem { get; set; }

    [JsonIgnore]
    public IEnumerable<IAction> Actions => PaymentItem is { } item ? Enumerable.Repeat(item.Action, Amount) : [];

    public sealed record VOPaymentItemTemplate(IAction Action);
}
