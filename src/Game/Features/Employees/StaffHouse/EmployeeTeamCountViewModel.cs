/*
 * Shows the picture of a team template with a badge for the number of such teams, as a row of the
 * firing popup; a null team hides the row.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>How many teams of a kind there are.</summary>
public sealed class EmployeeTeamCountViewModel : ViewModelBehavior
{
    public SceneObject Base = null!;
    public Badge Count = null!;
    public EmployeeTeamImageMedium Image = null!;

    public void SetData(VOEmployeeTeamTemplate? team, int count)
    {
        Base.ActiveSelf = team is not null;
        (Count.Count, Image.Template) = (count, team);
    }
}
