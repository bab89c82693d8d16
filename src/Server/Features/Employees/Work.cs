using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>One kind of work that somebody has done.</summary>
internal sealed class Work
{
    public EmployeeWorkType WorkType { get; set; }
    public int Amount { get; set; }
    public int XpCollected { get; set; }
}
