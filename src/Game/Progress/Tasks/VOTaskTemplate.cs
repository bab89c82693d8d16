/*
 * Describes a task as it is defined, apart from any player's progress: what it demands, what
 * accepting and redeeming it bring, and its type, provider and time span.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Tasks;

/// <inheritdoc cref="ITaskTemplate"/>
public class VOTaskTemplate : ITaskTemplate
{
    [JsonProperty("_id")]
    public virtual MongoId Id { get; set; } = new();

    /// <summary>
    /// Kept as raw JSON, so whoever reads them has to turn them into typed conditions.
    /// </summary>
    public virtual JArray Conditions { get; set; } = [];

    public virtual VOAcceptTaskInfo AcceptInfo { get; set; } = new();

    public virtual VORedeemTaskInfo RedeemInfo { get; set; } = new();

    public virtual int TimeSpanMinutes { get; set; }

    public virtual TaskType TaskType { get; set; }

    public virtual TaskProvider Provider { get; set; }

    public virtual IReadOnlyList<ParkType>? ParkTypes { get; set; }
}
