using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Employees;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A profession.</summary>
public sealed class VOEmployeeTemplate : VOParkObjectTemplate
{
    [JsonProperty("employee_type")]
    public EmployeeType EmployeeType { get; set; }

    public string Icon { get; set; } = "";
}
