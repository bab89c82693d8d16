using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Tasks;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A task of one week of the season.</summary>
public class VOSeasonPassTaskTemplate : VOTaskTemplate
{
    [JsonProperty("start_date")]
    public EpochTime? startDate { get; set; }

    [JsonProperty("end_date")]
    public EpochTime? endDate { get; set; }

    [JsonProperty("generated_conditions")]
    public JArray? GeneratedConditions { get; set; }

    /// <summary>The middle of the key of its name.</summary>
    [JsonProperty("loca_key_part")]
    public string LocaKeyPart { get; set; } = "";
}
