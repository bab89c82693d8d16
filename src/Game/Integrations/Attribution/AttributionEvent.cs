namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>Something that a player has reached or paid.</summary>
/// <param name="Token">By which the counting knows the kind of event.</param>
public sealed record AttributionEvent(string Token, Dictionary<string, string> CallbackParameters)
{
    public double? Revenue { get; init; }
    public string? CurrencyCode { get; init; }
    public string? TransactionId { get; init; }
}
