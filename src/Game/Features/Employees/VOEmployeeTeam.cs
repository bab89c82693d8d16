/*
 * Holds a team's members and the moment its contract ends. The time left and whether it is under
 * contract are worked out from that moment at each reading, so nothing has to be updated when it
 * runs out.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Employees;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <inheritdoc cref="IEmployeeTeam"/>
public sealed class VOEmployeeTeam : IEmployeeTeam
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public EpochTime? ContractTime { get; set; }

    public List<VOEmployee> Employees { get; set; } = [];

    [JsonProperty("employee_team_id")]
    public MongoId EmployeesTeamId { get; set; } = new();

    /// <summary>Whole seconds; none once the contract has ended.</summary>
    [JsonIgnore]
    public long SecondsLeft => ContractTime?.GetRemainingSeconds() ?? 0;

    /// <summary>Nobody works for nothing.</summary>
    [JsonIgnore]
    public bool IsUnderContract => SecondsLeft > 0;

    /// <summary>
    /// A missing end counts as 0, so Contract.Extended gets a number either way, along with the
    /// present time.
    /// </summary>
    internal void Extend(int days) =>
        ContractTime = new(Contract.Extended(ContractTime?.ToLong() ?? 0, EpochTime.NOW().ToLong(), days));
}
