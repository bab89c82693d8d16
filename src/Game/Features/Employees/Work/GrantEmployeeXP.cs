/*
 * Pays out the experience gathered in an employee's work log and clears the paid entries, so that
 * the same work isn't paid twice. Created with a data provider, the command also shows a message
 * for each paid kind of work and the gain at the employee's cell; created with the employee alone,
 * it pays without these. ForAll takes the second way for a whole team.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.ParkTexts;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <summary>The player collects what somebody's work has brought.</summary>
public sealed class GrantEmployeeXP : AbstractCommand, IUnasked
{
    private readonly VOEmployee employee;

    /// <summary>Where it can be seen; none if it is paid in passing.</summary>
    private readonly EmployeeDataProvider? shownAt;

    public GrantEmployeeXP(VOEmployee employee) => this.employee = employee;

    public GrantEmployeeXP(EmployeeDataProvider shownAt) => (employee, this.shownAt) = (shownAt.Data, shownAt);

    public override string CommandName => "grantEmployeeXP";

    private static IUserLevelProvider Levels => ServiceLocator.GetService<IUserLevelProvider>();

    /// <summary>Pays all members of a team who have something.</summary>
    public static void ForAll(IEnumerable<VOEmployee> employees)
    {
        foreach (var employee in employees.Where(static employee => employee.Xp > 0).ToList()) new GrantEmployeeXP(employee).Execute();
    }

    protected override void ExecuteCommand()
    {
        // Has to come before the loop: employee.Xp is the sum of the XPCollected values that the
        // loop sets to 0.
        var xp = WorkLogs.Paid(employee.Xp, employee.TemplateId, ModifierProvider.Current);
        foreach (var work in employee.WorkLog.Where(static work => work.XPCollected > 0))
        {
            // Comes before the clearing, because the message quotes Amount. An entry without
            // experience is skipped and keeps its Amount.
            Tell(work);
            (work.Amount, work.XPCollected) = (0, 0);
        }
        // Only shows the gain; the call after it grants the experience, with or without a place to
        // show it.
        if (shownAt is not null) Levels.GrantXp(xp, shownAt.Owner.Spatial.Cell.CenterWorldPos(), onlyVisualize: true);
        Levels.GrantXp(xp);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.XpPinCollected());
        Bus.Publish(new EmployeesChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("instance_id", employee.Id);
        data.Add("employee_team_id", employee.EmployeeTeamId);
        data.Add("employee_id", employee.employee_id);
    }

    private void Tell(VOEmployeeWork work)
    {
        if (shownAt is null) return;
        // The whole key is put in lower case, so the work type Waste asks for work_waste_done.
        var text = Loca.Get($"work_{work.WorkType}_done".ToLowerInvariant(), "amount", $"{work.Amount}");
        Bus.Publish(new ShowScrollingMessageMessage(this, text, SKColors.White, shownAt.Owner.Spatial.Cell));
    }
}
