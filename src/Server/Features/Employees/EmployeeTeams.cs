using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>Who can be hired: single people, and the teams that they come in.</summary>
internal sealed class EmployeeTeams(Tables tables) : IFeature
{
    private readonly IReadOnlyList<EmployeeRow> rows = tables.Read<EmployeeRow>("employees");

    /// <summary>Who has done this kind of work in a park since it was last reckoned.</summary>
    public List<Employee> WorkersOf(Park park, string kind) =>
    [
        .. from team in park.State.EmployeeTeams
           where Staffing.WorksDuringAbsence(team.ContractTime.ToUnixTimeSeconds(), park.State.LastSimUpdate.ToUnixTimeSeconds())
           from employee in team.Employees
           where rows.Any(row => row.Id == employee.EmployeeId && row.EmployeeType == kind)
           select employee,
    ];

    [Templates("park", "getGamePrototypes", Member = "Employees")]
    public IEnumerable<object> GetTemplates() =>
        rows.Where(row => row.Members.Count == 0).Select(row => new { _id = row.Id, row.EmployeeType, Icon = row.Id });

    [Templates("park")]
    public IEnumerable<object> GetEmployeeTeams() => rows.Where(row => row.Members.Count > 0).Select(row =>
        new { _id = row.Id, row.PricePerDay, Employees = row.Members, Icon = row.Id, AvailableInPark = row.Parks });

    private sealed record EmployeeRow(
        string Id, string EmployeeType, IReadOnlyList<string> Members, Price? PricePerDay, IReadOnlyList<string> Parks);
}
