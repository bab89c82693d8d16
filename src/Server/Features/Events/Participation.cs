using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Events;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>A player takes part in an event, this year.</summary>
internal sealed class Participation
{
    public required string EventId { get; init; }

    /// <summary>When he joined.</summary>
    public DateTimeOffset Since { get; init; }

    public DateTimeOffset StartDate { get; init; }
    public DateTimeOffset EndDate { get; set; }
    public DateTimeOffset RemoveDate { get; set; }

    /// <summary>His game has not told of the end yet, however long that is ago.</summary>
    public bool Active { get; set; } = true;

    /// <summary>The doors of its calendar that he has opened.</summary>
    public List<int> OpenedDays { get; set; } = [];

    /// <summary>How often he has bought each of its rewards.</summary>
    public Dictionary<string, int> Bought { get; set; } = [];

    /// <summary>What it has left in his parks has been cleared away.</summary>
    public bool Cleared { get; set; }

    [JsonIgnore] public EventDates Dates => new(StartDate.ToUnixTimeSeconds(), EndDate.ToUnixTimeSeconds(), RemoveDate.ToUnixTimeSeconds());

    /// <summary>It ends for him before its time.</summary>
    public void Leave(DateTimeOffset now)
    {
        if (now < EndDate) EndDate = now;
        if (now < RemoveDate) RemoveDate = now;
    }

    /// <summary>
    /// It changed prices and experience at that moment. Who joined in its last minutes may answer when it is over, so from then on it has
    /// counted all the time.
    /// </summary>
    public bool CountedAt(DateTimeOffset moment, DateTimeOffset now) => (Since <= moment || RemoveDate <= now) && moment < RemoveDate;
}
