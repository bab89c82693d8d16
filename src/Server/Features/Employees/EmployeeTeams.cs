/*
 * Splits the table "employees" into professions and teams, and finds the people at work in a park.
 * Commands that credit staff call Worker, which searches WorkersOf and so accepts only somebody of
 * the right profession whose contract counts. The templates and texts for the client come from the
 * same rows.
 */
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>Who can be hired: single people, and the teams that they come in.</summary>
internal sealed class EmployeeTeams(Tables tables) : IFeature
{
    private readonly IReadOnlyList<EmployeeRow> rows = tables.Read<EmployeeRow>("employees");

    /// <summary>
    /// A row without members is a profession, and one with members is a team. Code that reads
    /// Members[0] relies on this.
    /// </summary>
    private IEnumerable<EmployeeRow> Professions => rows.Where(row => row.Members.Count == 0);
    private IEnumerable<EmployeeRow> Teams => rows.Where(row => row.Members.Count > 0);

    /// <summary>
    /// Only teams are searched, so the id of a single profession is refused as well.
    /// </summary>
    public EmployeeRow this[string team] =>
        Teams.FirstOrDefault(row => row.Id == team) ?? throw new Refusal($"There is no team \"{team}\".");

    /// <summary>Who has done this kind of work in a park since it was last reckoned.</summary>
    public List<Employee> WorkersOf(Park park, EmployeeType type) =>
    [
        .. from team in park.State.EmployeeTeams
           where Staffing.WorksDuringAbsence(team.ContractTime.ToUnixTimeSeconds(), park.State.LastSimUpdate.ToUnixTimeSeconds())
           from employee in team.Employees
           where Professions.Any(row => row.Id == employee.EmployeeId && row.EmployeeType == type)
           select employee,
    ];

    /// <summary>The one of them of whose work the client tells.</summary>
    public Employee Worker(Park park, EmployeeType type, string id) =>
        WorkersOf(park, type).Find(worker => worker.Id == id) ?? throw new Refusal($"No {type} \"{id}\" works here.");

    [Templates("park", "getGamePrototypes", Member = "Employees")]
    public IEnumerable<object> GetTemplates() => Professions.Select(row => new { _id = row.Id, row.EmployeeType, Icon = Portrait(row.Id) });

    /// <summary>
    /// Wage casts the daily price to BalancePrice, so a team's row needs a price in money.
    /// </summary>
    [Templates("park")]
    public IEnumerable<object> GetEmployeeTeams() => Teams.Select(row =>
        new { _id = row.Id, PricePerDay = row.Wage, Employees = row.Members, Icon = Portrait(row.Members[0]), AvailableInPark = row.Parks });

    [Texts]
    public IEnumerable<Text> GetTexts() => rows.Select(row => new Text($"employee_{row.Id}_name", row.NameEn, row.NameDe));

    /// <summary>
    /// An id "employee_x" gives the icon "char_x".
    /// </summary>
    private static string Portrait(string profession) => profession.Replace("employee_", "char_");
}
