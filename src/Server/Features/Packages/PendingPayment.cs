using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>Something that was bought or redeemed, and waits for the player to take it.</summary>
/// <param name="Package">The store's name for it, or whatever else it comes from.</param>
/// <param name="Amount">Of diamonds.</param>
/// <param name="Payed">With real money.</param>
/// <param name="GrantedRewards">What he gets in any case.</param>
/// <param name="PaymentItemChoices">He gets one of the lists.</param>
internal sealed record PendingPayment(
    [property: JsonPropertyName("_id")] string Id, string Package, int Amount, bool Payed, IReadOnlyList<PaymentItem> GrantedRewards,
    IReadOnlyList<IReadOnlyList<PaymentItem>> PaymentItemChoices);
