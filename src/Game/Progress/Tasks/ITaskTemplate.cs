using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>What a task is made of.</summary>
public interface ITaskTemplate
{
    MongoId Id { get; }

    /// <summary>Unread, since each task needs conditions of its own.</summary>
    JArray Conditions { get; }

    VOAcceptTaskInfo AcceptInfo { get; }
    VORedeemTaskInfo RedeemInfo { get; }

    /// <summary>How long a challenge lasts from its offer on; without end if 0 or less.</summary>
    int TimeSpanMinutes { get; }

    TaskType TaskType { get; }
    TaskProvider Provider { get; }

    /// <summary>Where it is listed over the park.</summary>
    IReadOnlyList<ParkType>? ParkTypes { get; }
}
