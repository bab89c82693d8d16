using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>For which team the player chooses a contract.</summary>
public sealed class ChooseContractNotificationData : BaseNotificationData
{
    public required VOEmployeeTeamTemplate EmployeeTeamTemplate { get; init; }
    public required VOEmployeeSlot EmployeeSlot { get; init; }

    /// <summary>It works here already.</summary>
    public bool ExtendContract { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowBalance;
}
