namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>What accounts of a tier, and of those above, get for their stamp coins.</summary>
public interface IPremiumAccountStampTemplate
{
    string Id { get; }
    string PremiumTierId { get; }
    IReadOnlyList<StampProduct> Products { get; }
}
