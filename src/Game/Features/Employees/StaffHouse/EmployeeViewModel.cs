/*
 * Shows the contract time of the team that an employee belongs to. Setting Employee looks the team
 * up and writes the time once; there is no timer to count it down.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>One employee with what is left of his contract.</summary>
public sealed class EmployeeViewModel : ViewModelBehavior
{
    private VOEmployeeTeam? team;

    public Text EmployeeDescription = null!;
    public SceneObject EmptyState = null!, FilledState = null!;

    public VOEmployee? Employee
    {
        get;
        // The old team is dropped first, so that an empty row does not keep the team of the
        // employee before.
        set
        {
            (field, team) = (value, null);
            Refresh();
        }
    }

    [Operation]
    public void OnExtendClick() => Object.Call(nameof(EmployeeExpiredWindow.OnExtendClicked), team);

    private void Refresh()
    {
        (EmptyState.ActiveSelf, FilledState.ActiveSelf) = (Employee is null, Employee is not null);
        if (Employee is null) return;

        // An employee whose team is not found shows a time of 0.
        team = Services.GetService<IEmployeeManager>().EmployeeTeams.FirstOrDefault(team => team.Id == Employee.EmployeeTeamId);
        EmployeeDescription.Content = DateUtils.timeSpanString(team?.SecondsLeft ?? 0);
    }
}
