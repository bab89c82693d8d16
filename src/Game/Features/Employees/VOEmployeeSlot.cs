using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A place for a team in the staff house.</summary>
public sealed class VOEmployeeSlot
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    /// <summary>Who has it; none if it is free.</summary>
    public MongoId? EmployeeTeamId { get; set; }

    public bool Locked { get; set; }

    public string TemplateId { get; set; } = "";
}
