/*
 * Shows the description text of one profession, or an empty text when Template is null, and passes
 * clicks on with that template.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>Describes a profession. What it stands in hears of a click.</summary>
public sealed class EmployeeTemplateViewModel : ViewModelBehavior
{
    public Text EmployeeDescription = null!;

    public VOEmployeeTemplate? Template
    {
        get;
        set
        {
            field = value;
            EmployeeDescription.Content = value is null ? "" : Loca.Get($"employee_{value.Id}_description");
        }
    }

    /// <summary>
    /// The handler is found by this string, so renaming it there means changing it here too.
    /// </summary>
    [Operation]
    public void OnClick() => Object.Call("OnEmployeeTemplateClicked", Template);
}
