using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Cashbacks;

/// <summary>Who has spent so many diamonds gets so many percent of all of them back.</summary>
public sealed class VOCashbackThreshold
{
    [JsonProperty("threshold")] public int Threshold { get; set; }
    [JsonProperty("percent")] public int Percent { get; set; }
}
