namespace Halvorn.Fennic.Economy.Packages;

/// <summary>All that is sold for real money.</summary>
public sealed class GetPaymentPrototypesResponse
{
    /// <summary>The payment server; "/..." is one that the game's server has.</summary>
    public string MainUrl { get; set; } = "";

    public List<VOPaymentPackage> Packages { get; set; } = [];

    public List<VOFirstPaymentItem> FirstPaymentItems { get; set; } = [];
}
