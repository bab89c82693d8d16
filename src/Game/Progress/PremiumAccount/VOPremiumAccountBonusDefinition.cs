namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>A bonus, and the account's level from which it counts.</summary>
public sealed record VOPremiumAccountBonusDefinition(int Level, IPremiumAccountBonus Bonus);
