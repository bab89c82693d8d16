namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>What a player has bought with real money or a code.</summary>
[Document("Purchases")]
internal sealed class Purchases
{
    /// <summary>The player at the payment server; 0 before his first login.</summary>
    public long PaymentId { get; set; }

    public List<PendingPayment> Pending { get; set; } = [];

    /// <summary>Nobody takes these, so they are told once.</summary>
    public List<PendingPayment> News { get; set; } = [];

    /// <summary>By the store's names of the packages.</summary>
    public Dictionary<string, Bought> Packages { get; set; } = [];

    /// <summary>The store's payments that are booked.</summary>
    public HashSet<string> Transactions { get; set; } = [];

    public HashSet<string> Codes { get; set; } = [];

    /// <summary>When the latest wrong codes were tried.</summary>
    public List<DateTimeOffset> WrongCodes { get; set; } = [];

    internal sealed record Bought(int Amount, DateTimeOffset Last);
}
