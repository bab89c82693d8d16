/*
 * Stores one hire in a park: Id names this very team, while EmployeeTeamId names its row in the
 * table "employees".
 */
using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>A hired team.</summary>
internal sealed class EmployeeTeam
{
    [JsonPropertyName("_id")] public string Id { get; set; } = "";
    public string EmployeeTeamId { get; set; } = "";

    /// <summary>When the contract ends.</summary>
    public DateTimeOffset ContractTime { get; set; }

    public List<Employee> Employees { get; set; } = [];
}
