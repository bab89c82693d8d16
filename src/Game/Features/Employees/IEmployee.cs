using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Somebody who works in the player's park.</summary>
public interface IEmployee
{
    MongoId Id { get; }

    /// <summary>His profession.</summary>
    string TemplateId { get; }

    /// <summary>What he has done since the player has last asked.</summary>
    List<VOEmployeeWork> WorkLog { get; }

    /// <summary>The hired team that he belongs to.</summary>
    MongoId? EmployeeTeamId { get; set; }
}
