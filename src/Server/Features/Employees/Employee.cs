using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>Somebody who works in a park, and the work that nobody has thanked him for yet.</summary>
internal sealed class Employee
{
    [JsonPropertyName("_id")] public string Id { get; set; } = "";
    public string EmployeeId { get; set; } = "";
    public List<Work> WorkLog { get; set; } = [];

    public void Log(EmployeeWorkType type, int amount, int xp)
    {
        var work = WorkLog.Find(work => work.WorkType == type);
        if (work is null) WorkLog.Add(work = new Work { WorkType = type });
        work.Amount += amount;
        work.XpCollected += xp;
    }
}
