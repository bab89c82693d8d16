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

    /// <summary>The one of them of whose work the client tells.</summary>
    public Employee Worker(Park park, string kind, string id) =>
        WorkersOf(park, kind).Find(worker => worker.Id == id) ?? throw new Refusal($"No {kind} \"{id}\" works here.");

    [Templates("park", "getGamePrototypes", Member = "Employees")]
    public IEnumerable<object> GetTemplates() =>
        rows.Where(row => row.Members.Count == 0).Select(row => new { _id = row.Id, row.EmployeeType, Icon = row.Id });

    [Templates("park")]
    public IEnumerable<object> GetEmployeeTeams() => rows.Where(row => row.Members.Count > 0).Select(row =>
        new { _id = row.Id, row.PricePerDay, Employees = row.Members, Icon = row.Id, AvailableInPark = row.Parks });

    [Texts]
    public IEnumerable<Text> GetTexts() => rows.Select(row => new Text($"employee_{row.Id}_name", row.NameEn, row.NameDe));

    private sealed record EmployeeRow(
        string Id, string NameEn, string NameDe, string EmployeeType, IReadOnlyList<string> Members, Price? PricePerDay,
        IReadOnlyList<string> Parks);
}
