using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>The base of commands that tell of an employee's work. Its experience waits in his log until the player collects it.</summary>
public abstract class AbstractEmployeeWorkLogCommand(IEmployee employee) : AbstractCommand
{
    private EmployeeWorkType workType;

    protected void UpdateWorkLog(EmployeeWorkType type, int collectedXp, int amount) =>
        ServiceLocator.GetService<IEmployeeManager>().UpdateWorkLog(employee, workType = type, collectedXp, amount);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("employee_instance_id", employee.Id);
        data.Add("work_type", workType);
        data.Add("employee_team_instance_id", employee.EmployeeTeamId);
    }
}
