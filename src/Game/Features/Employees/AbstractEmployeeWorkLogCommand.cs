using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>The base of commands that tell of an employee's work. Its experience waits in his log until the player collects it.</summary>
public abstract class AbstractEmployeeWorkLogCommand(IEmployee employee) : AbstractCommand, IUnasked
{
    private EmployeeWorkType workType;

    private static IEmployeeManager Manager => ServiceLocator.GetService<IEmployeeManager>();

    /// <summary>Whoever has begun before his contract ended lays down his tools: the work stays for others.</summary>
    protected override void ValidateExecution()
    {
        if (Manager.EmployeeTeams.Any(team => team.Id == employee.EmployeeTeamId && team.IsUnderContract)) base.ValidateExecution();
    }

    protected void UpdateWorkLog(EmployeeWorkType type, int collectedXp, int amount) =>
        Manager.UpdateWorkLog(employee, workType = type, collectedXp, amount);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("employee_instance_id", employee.Id);
        data.Add("work_type", workType);
        data.Add("employee_team_instance_id", employee.EmployeeTeamId);
    }
}
