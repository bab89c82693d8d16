using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>A reward that comes with a purchase, so many times.</summary>
public sealed record VOPaymentItemAmount(
    [property: JsonProperty("_id")] string Id, int Amount, [property: JsonProperty("payment_item")] VOPaymentItemAmount.VOPaymentItemTemplate PaymentItem)
{
    public sealed record VOPaymentItemTemplate(IAction Action);
}
