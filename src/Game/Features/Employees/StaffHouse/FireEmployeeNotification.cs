/*
 * Fills the popup that asks the player before teams go. ProcessData adds up people and experience
 * over all teams in the data, then lists each kind of team once with its count.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>Shows the teams that are about to go, and the experience that the player gets from them.</summary>
public sealed class FireEmployeeNotification : AbstractNotification<FireEmployeeNotificationData>
{
    public SwipeListConfig EmployeeList = null!;
    public SceneObject XpDisplay = null!;
    public Text XpAmount = null!, Description = null!;

    protected override void ProcessData(FireEmployeeNotificationData data)
    {
        var people = data.TeamsToFire.SelectMany(static team => team.Employees).ToList();
        var xp = people.Sum(static employee => employee.Xp);
        // Without any experience to gain, its display is hidden.
        XpDisplay.ActiveSelf = xp > 0;
        XpAmount.Content = StringUtils.FormatNumber(xp);
        Description.Content = Loca.Get("not_fire_employee_desc", "amount", $"{people.Count}");
        // One running contract among the teams is enough for the warning about lost days.
        if (data.TeamsToFire.Any(static team => team.IsUnderContract)) Description.Content += $"\n{Loca.Get("fire_employee_days_lost")}";

        var templates = Services.GetService<IEmployeeManager>().TeamTemplates;
        // Teams with the same template share a row: of three teams, two of them alike, come two
        // rows with 2 and 1. A null team hides a row that is cleared.
        EmployeeList.Show<IGrouping<string, VOEmployeeTeam>, EmployeeTeamCountViewModel>(
            data.TeamsToFire.GroupBy(static team => $"{team.EmployeesTeamId}"),
            (view, teams) => view.SetData(templates.GetTemplate(teams.Key), teams.Count()), static view => view.SetData(null, 0));
    }
}
