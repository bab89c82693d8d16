/*
 * Hands one fixed statistic to StatisticChangedCondition, so the days can't be narrowed to a type
 * of employee or a park. A click opens the window of the employees, where IEmployeeManager takes
 * over.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Employees;

/// <summary>Counts the days of work that are bought, for each employee.</summary>
public class AllEmployeesDaysHiredCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_ALL_EMPLOYEES_DAYS_HIRED;
    protected override string IconName => "calendar";

    public override string GetTaskText() => Say("task_all_employees_days_hired_text");

    public override void OnClick() => ServiceLocator.GetService<IEmployeeManager>().ShowEmployeeWindow();
}
