/*
 * Lets a team go once the player has agreed. Ask builds the popup for one or more teams and runs
 * the callback on yes. Executing the command grants no experience: ShowConfirmationPopup does that
 * first, and whoever uses Ask directly has to do it before Execute.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Employees.Work;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>The player lets a team go.</summary>
public sealed class FireEmployeeCommand(VOEmployeeTeam team) : AbstractCommand, IUnasked
{
    public override string CommandName => "fireEmployee";

    /// <summary>Shows the player who would go. If he agrees, he first gets what their work has brought.</summary>
    public void ShowConfirmationPopup(Action confirmed) => Bus.Publish(Ask(this, [team], () =>
    {
        GrantEmployeeXP.ForAll(team.Employees);
        confirmed();
    }));

    internal static ShowPopupMessage Ask(object sender, IReadOnlyList<VOEmployeeTeam> teams, Action confirmed) => new(
        sender, typeof(FireEmployeeNotification), [new(Loca.Get("alert_button_yes"), _ => confirmed())],
        new FireEmployeeNotificationData { Title = Loca.Get("popup_fire_employee_title"), TeamsToFire = teams });

    protected override void ExecuteCommand()
    {
        // Removed before the message goes out, because the listeners read the teams from the
        // manager again.
        ServiceLocator.GetService<IEmployeeManager>().RemoveEmployee(team);
        Bus.Publish(new EmployeesChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", team.Id);
}
