using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <inheritdoc cref="IEmployee"/>
public sealed class VOEmployee : IEmployee
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public MongoId employee_id { get; set; } = new();

    /// <summary>One entry for each kind of work.</summary>
    public List<VOEmployeeWork> WorkLog { get; set; } = [];

    [JsonIgnore]
    public string TemplateId => employee_id.ToString();

    [JsonIgnore]
    public MongoId? EmployeeTeamId { get; set; }

    /// <summary>What waits for the player.</summary>
    [JsonIgnore]
    public int Xp => WorkLog.Sum(static work => work.XPCollected);
}
