using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Rules.Employees;

/// <summary>What a team costs for one day.</summary>
/// <param name="MinLevel">The player's level from which it can be hired.</param>
/// <param name="First">The template of its first member. Events that make a profession cheaper go by it.</param>
public readonly record struct DailyWage(long Amount, Currency Currency, int MinLevel, string First);
