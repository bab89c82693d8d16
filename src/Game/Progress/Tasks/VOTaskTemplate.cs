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

    [JsonProperty("conditions")]
    public virtual JArray Conditions { get; set; } = [];

    [JsonProperty("accept_info")]
    public virtual VOAcceptTaskInfo AcceptInfo { get; set; } = new();

    [JsonProperty("redeem_info")]
    public virtual VORedeemTaskInfo RedeemInfo { get; set; } = new();

    [JsonProperty("time_span_minutes")]
    public virtual int TimeSpanMinutes { get; set; }

    [JsonProperty("task_type")]
    public virtual TaskType TaskType { get; set; }

    [JsonProperty("provider")]
    public virtual TaskProvider Provider { get; set; }

    [JsonProperty("park_types")]
    public virtual IReadOnlyList<ParkType>? ParkTypes { get; set; }
}
