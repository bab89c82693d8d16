using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>Which teams the player keeps together.</summary>
public sealed class ExtendEmployeeContractNotificationData() : StandardNotificationData(checkForSufficientBalance: true)
{
    /// <summary>One entry for each team, in the order of their places.</summary>
    public required IReadOnlyList<VOEmployeeTeamTemplate> EmployeeTeamTemplates { get; init; }

    public required IReadOnlyList<VOEmployeeSlot> EmployeeSlots { get; init; }
}
