/*
 * Fills one row of the staffing overview by comparing a profession's headcount with what the park
 * requires. SetData stores the profession and the manager, and has to run before any click
 * handler, since they all read the stored profession. Either the info or the alert button is
 * shown, depending on whether the requirement is met.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using ProgressBar = Halvorn.Fennic.Ui.Kit.Amounts.ProgressBar;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>How many people of a profession the park has and needs, with a way to more.</summary>
public sealed class EmployeeInfoViewModel : Component
{
    private VOEmployeeTemplate? profession;
    private IEmployeeManager manager = null!;

    public Image Icon = null!;
    public Text EmployeeName = null!;
    public ProgressBar ProgressBar = null!;
    public SceneObject InfoButton = null!, AlertButton = null!;

    /// <summary>
    /// Takes the picture of the team made up of exactly one person of this profession. Without such
    /// a team the name is just "_medium".
    /// </summary>
    private string IconName => $"{manager.TeamTemplates.GetTemplates()
        .FirstOrDefault(team => team.Employees.Count == 1 && team.Profession == $"{profession!.Id}")?.Icon}_medium";

    public void SetData(VOEmployeeTemplate? profession, IEmployeeManager manager)
    {
        (this.profession, this.manager) = (profession, manager);
        // A null profession hides the row, and the rest stays as it was.
        Object.ActiveSelf = profession is not null;
        if (profession is null) return;

        var current = manager.GetEmployees().Count(employee => employee.TemplateId == $"{profession.Id}");
        var required = RequiredFor(profession.EmployeeType);
        ProgressBar.UpdateCurrentAndMaxAmount(current, required);
        (InfoButton.ActiveSelf, AlertButton.ActiveSelf) = (current >= required, current < required);
        EmployeeName.Content = Loca.Get($"employee_{profession.Id}_name");
        Icon.ShowIcon(IconName);
    }

    [Operation]
    public void OnHireClicked() => manager.ShowHireEmployeeNotification(null, $"{profession!.Id}");

    [Operation]
    public void OnInfoClicked() => Tell("info", Loca.Get($"employee_info_text_{profession!.Id}"));

    /// <summary>
    /// The shortage is read back from the bar that SetData filled: with 3 of 5 the text says 2.
    /// </summary>
    [Operation]
    public void OnAlertClicked() => Tell("alert", Loca.Get(
        $"employee_alert_text_{profession!.Id}", "amount", $"{(int)ProgressBar.MaxAmount - (int)ProgressBar.CurrentAmount}"));

    private void Tell(string kind, string text) => ServiceLocator.GetService<IMessageBus>().Show(
        new ShowTextMessage(this, text, Loca.Get($"employee_{kind}_title_{profession!.Id}"), IconName));

    /// <summary>
    /// The garbagemen have two needs, and the larger one counts: 2 for bins and 4 for litter
    /// require 4. A type without a rule requires 0, so its row shows the info button.
    /// </summary>
    private int RequiredFor(EmployeeType type) => type switch
    {
        EmployeeType.Gardener => manager.CalcRequiredGardenersCount(),
        EmployeeType.Garbageman when manager.CalcRequiredGarbagemenCount() is var (forBins, forLitter) => Math.Max(forBins, forLitter),
        EmployeeType.Zookeeper => manager.CalcRequiredZookeepersCount(),
        EmployeeType.Veterinarian => manager.CalcRequiredDoctorsCount(),
        _ => 0,
    };
}
