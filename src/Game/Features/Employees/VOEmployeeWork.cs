using Halvorn.Fennic.Rules.Employees;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>How much of one kind of work somebody has done, and what it has brought.</summary>
public sealed class VOEmployeeWork
{
    [JsonProperty("work_type")]
    public EmployeeWorkType WorkType { get; set; }

    public int Amount { get; set; }

    [JsonProperty("xp_collected")]
    public int XPCollected { get; set; }
}
