namespace Halvorn.Fennic.Economy.Packages;

/// <summary>How often the player has bought a package.</summary>
public sealed record VOBoughtPaymentPackageAmount(int Amount);
