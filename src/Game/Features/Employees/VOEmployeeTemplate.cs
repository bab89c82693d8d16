/*
 * Adds the kind of employee and an icon to what any park object's template holds.
 */
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A profession.</summary>
public sealed class VOEmployeeTemplate : VOParkObjectTemplate
{
    public EmployeeType EmployeeType { get; set; }

    public string Icon { get; set; } = "";
}
