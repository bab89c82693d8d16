namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>The same with smaller pictures, for lists.</summary>
public sealed class EmployeeTeamImageMedium : EmployeeTeamImage
{
    protected override string IconName => $"{base.IconName}_medium";
}
