namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Knows what is sold for real money, and where.</summary>
public interface IPaymentConfigService
{
    event Action? ConfigReceived;

    /// <summary>The payment server. None before the configuration has come.</summary>
    string? MainUrl { get; }

    IReadOnlyList<VOPaymentPackage> Packages { get; }
    IReadOnlyList<VOFirstPaymentItem> FirstPaymentItems { get; }
}
