using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>A profession in the table "employees", or a team of people who have one.</summary>
internal sealed record EmployeeRow(
    string Id, string NameEn, string NameDe, EmployeeType? EmployeeType, IReadOnlyList<string> Members, Price? PricePerDay,
    IReadOnlyList<ParkType> Parks, int Level)
{
    /// <summary>What a team costs for a day, once the player has reached its level.</summary>
    public BalancePrice Wage => (BalancePrice)PricePerDay! with { MinLevel = Level };

    public DailyWage DailyWage => new(Wage.Amount, Wage.Currency, Level, Members[0]);
}
