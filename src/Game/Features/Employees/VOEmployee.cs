using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Somebody who works in the park.</summary>
public sealed class VOEmployee
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public MongoId employee_id { get; set; } = new();

    /// <summary>What was done since the player has last asked; one entry for each kind of work.</summary>
    [JsonProperty("work_log")]
    public List<VOEmployeeWork> WorkLog { get; set; } = [];

    [JsonIgnore]
    public string TemplateId => employee_id.ToString();
}
