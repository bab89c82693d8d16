namespace Halvorn.Fennic.Rules.PremiumAccount;

/// <summary>A number of days for which a tier is sold.</summary>
public interface IPremiumOption
{
    int Days { get; }

    /// <summary>In percent, for who buys anew.</summary>
    int Discount { get; }

    /// <summary>In percent, for who extends or changes an account.</summary>
    int ExtensionDiscount { get; }

    /// <summary>What an extension brings for the stamp card.</summary>
    int Stamps { get; }

    /// <summary>The voucher that pays for it in place of diamonds.</summary>
    string ProductId { get; }
}
