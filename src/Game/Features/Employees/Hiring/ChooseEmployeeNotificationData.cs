using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>For which place the player chooses a team.</summary>
public sealed class ChooseEmployeeNotificationData : BaseNotificationData
{
    public required VOEmployeeSlot EmployeeSlot { get; init; }

    /// <summary>Only teams of this profession are offered; empty for all.</summary>
    public string HireEmployeeId { get; init; } = "";

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
