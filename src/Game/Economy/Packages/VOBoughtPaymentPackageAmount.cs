using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>How often the player has bought a package, and when last.</summary>
public sealed record VOBoughtPaymentPackageAmount(int Amount, EpochTime? Last = null);
