using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>Shows a team: one picture for each member, as far as there is room.</summary>
public class EmployeeTeamImage : Component
{
    public Image Icon = null!;
    public Image? Icon2, Icon3;

    /// <summary>Without one it is hidden.</summary>
    public VOEmployeeTeamTemplate? Template
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    protected virtual string IconName => Template!.Icon;

    private void Refresh()
    {
        Object.ActiveSelf = Template is not null;
        if (Template is null) return;

        Image?[] places = [Icon, Icon2, Icon3];
        foreach (var (index, place) in places.Index()) place?.ShowIcon(index < Template.Employees.Count ? IconName : null);
    }
}
