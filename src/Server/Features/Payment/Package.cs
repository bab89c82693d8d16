using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Payment;

/// <summary>Something that the diamond shop sells.</summary>
/// <param name="PackageId">The store's name for it.</param>
/// <param name="Amount">Of diamonds.</param>
/// <param name="Temporary">It has to be unlocked first.</param>
internal sealed record Package(
    [property: JsonPropertyName("_id")] string Id, string? PackageId, string? Category, int Amount, bool Temporary, string Icon,
    object? PaymentItems);
