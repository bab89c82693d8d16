/*
 * Carries the teams that would be fired to their popup, which is shown as an overlay.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>Who would go.</summary>
public sealed class FireEmployeeNotificationData : BaseNotificationData
{
    public required IReadOnlyList<VOEmployeeTeam> TeamsToFire { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
