using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>People who were hired together.</summary>
public sealed class VOEmployeeTeam
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    /// <summary>When their contract ends.</summary>
    [JsonProperty("contract_time")]
    public EpochTime? ContractTime { get; set; }

    public List<VOEmployee> Employees { get; set; } = [];

    [JsonProperty("employee_team_id")]
    public MongoId EmployeesTeamId { get; set; } = new();
}
