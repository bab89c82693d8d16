using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>How much of one kind of work somebody has done, and what it has brought.</summary>
public sealed class VOEmployeeWork
{
    public EmployeeWorkType WorkType { get; set; }

    public int Amount { get; set; }

    public int XPCollected { get; set; }
}
