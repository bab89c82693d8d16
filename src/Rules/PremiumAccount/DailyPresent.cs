namespace Halvorn.Fennic.Rules.PremiumAccount;

/// <summary>
/// What sets one of an account's daily presents apart from the others: which product it is, or else what kind of reward. Of equal ones the
/// account brings only the one of the highest level.
/// </summary>
public sealed record DailyPresent(string Action, string? ProductId);
