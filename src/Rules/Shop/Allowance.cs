namespace Halvorn.Fennic.Rules.Shop;

/// <summary>What a player has bought of one product, and what he may buy of it beyond the usual.</summary>
/// <param name="Bought">Less what he has sold again.</param>
/// <param name="Extended">How many more he has paid for.</param>
/// <param name="Granted">How many more rewards have allowed him.</param>
/// <param name="Unlocked">A reward has opened it for him, whatever his level.</param>
public readonly record struct Allowance(int Bought, int Extended = 0, int Granted = 0, bool Unlocked = false);
