using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Buildings;

/// <summary>A place for a team in the staff house.</summary>
internal sealed record EmployeeSlot
{
    [JsonPropertyName("_id")] public string Id { get; set; } = "";
    public string? EmployeeTeamId { get; set; }
    public bool Locked { get; set; }
    public string TemplateId { get; set; } = "";
}
