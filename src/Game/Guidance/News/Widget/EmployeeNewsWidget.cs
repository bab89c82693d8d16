/*
 * Finds the teams with experience to collect and gives each kind a row. FindNews groups them, Show
 * fills an EmployeeNewsItem from a group, and the row calls RefreshEmployeeNews after collecting.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Guidance.News.Scripts;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>What employees have earned, a row for all teams of a kind.</summary>
public sealed class EmployeeNewsWidget : NewsListWidget<IGrouping<string, VOEmployeeTeam>, EmployeeNewsItem>
{
    /// <summary>Each park has staff of its own.</summary>
    public override bool IsAboutPark => true;

    private IEmployeeManager Staff => Services.GetService<IEmployeeManager>();

    [Operation]
    public void RefreshEmployeeNews() => CheckForNews();

    /// <summary>
    /// One employee with Xp brings in the whole team. Teams with the ids a, a and b make two rows,
    /// the first with "2x".
    /// </summary>
    protected override IReadOnlyList<IGrouping<string, VOEmployeeTeam>> FindNews() =>
    [
        .. Staff.EmployeeTeams.Where(static team => team.Employees.Exists(static employee => employee.Xp > 0))
            .GroupBy(static team => $"{team.EmployeesTeamId}"),
    ];

    protected override void Show(EmployeeNewsItem row, IGrouping<string, VOEmployeeTeam> item) =>
        row.SetData([.. item], Staff.TeamTemplates.GetTemplate(item.Key)!);
}
