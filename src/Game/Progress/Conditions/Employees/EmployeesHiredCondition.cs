/*
 * Follows the statistic of hired employees, which may be narrowed to a type, a park or both.
 * StatisticChangedCondition gets the field name, and the type also decides the pictures and the
 * name in the text.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Employees;

/// <summary>Counts the employees who are hired.</summary>
public class EmployeesHiredCondition : StatisticChangedCondition
{
    private const string Hiring = "mitarbeiter_einstellen";

    public EmployeeType? EmployeeType { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string StatisticField => Counters.Hired($"{EmployeeType}", ParkTemplateId);
    /// <summary>
    /// With a type its portrait comes first and the hiring picture moves to second place; without
    /// one the hiring picture stands alone.
    /// </summary>
    protected override string IconName => EmployeeType is null ? Hiring : Key("char", EmployeeType, "medium");
    protected override string? AdditionalIconName => EmployeeType is null ? null : Hiring;
    protected override string? Region => ParkTemplateId;

    /// <summary>
    /// The text is the same for all types; just the name put into it changes.
    /// </summary>
    public override string GetTaskText() => Say("task_employees_hired_text",
        "employee", Loca.Get(EmployeeType is null ? "all_employees_name" : Key("employee_employee", EmployeeType, "name")));

    public override void OnClick() => ServiceLocator.GetService<IEmployeeManager>().ShowEmployeeWindow();
}
