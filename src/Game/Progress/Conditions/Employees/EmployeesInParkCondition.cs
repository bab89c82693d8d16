/*
 * Adds up the employees of all teams with a running contract, in one park or in all. Teams of
 * other parks come from their stored data, those of the player's present park from
 * IEmployeeManager. Messages about employees and the tick of the simulation have it counted again.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions.Employees;

/// <summary>Counts the employees whose contract runs.</summary>
public class EmployeesInParkCondition : OwnParkCondition
{
    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string IconName => "icon_achievement_employee_expert";
    protected override string? Region => ParkTemplateId;

    public override string GetTaskText() => Say("task_employees_in_park_text");

    public override void OnClick() => ServiceLocator.GetService<IEmployeeManager>().ShowEmployeeWindow();

    protected override void Init()
    {
        base.Init();
        RefreshOn<EmployeesReceivedMessage>();
        RefreshOn<EmployeesChangedMessage>();
        // Nobody tells when a contract in another park runs out.
        RefreshOn<SimTickMessage>();
    }

    protected override long CalcProgress()
    {
        // Without a ParkTemplateId no park is ruled out.
        var sought = new Sought(ParkTemplateId);
        // Made a list because it is walked twice, for the warnings and for the sum.
        var stored = Specimens.OtherParks.Where(park => sought.Covers($"{park.TemplateId}")).SelectMany(static park => park.EmployeeTeams)
            .ToList();
        // A team without a contract time is reported just when no park is set, and is left out of
        // the sum either way.
        foreach (var _ in stored.Where(team => team.ContractTime is null && !Given(ParkTemplateId)))
            ServiceLocator.GetService<ErrorLogger>().LogWarning("Invalid Employee Team Data found, please check User-Data.", "Warning");
        // Employees count, not teams: two running teams of 3 and 2 give 5. A missing contract time
        // gives null, which isn't false, so that team drops out.
        return stored.Concat(sought.Covers(Specimens.OwnPark) ? ServiceLocator.GetService<IEmployeeManager>().EmployeeTeams : [])
            .Where(static team => team.ContractTime?.isPast() == false).Sum(static team => team.Employees.Count);
    }
}
