namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Where a package is sold.</summary>
public enum PaymentItemCategory
{
    /// <summary>In the diamond shop.</summary>
    common = 0,

    piggybank = 1,
    firstpaymentitem = 2,
    seasonpasspremium = 3,
    seasonpassvip = 4,
}
