using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Tasks;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A task of one week of the season.</summary>
public class VOSeasonPassTaskTemplate : VOTaskTemplate
{
    public EpochTime? startDate { get; set; }

    public EpochTime? endDate { get; set; }

    public JArray? GeneratedConditions { get; set; }

    /// <summary>The middle of the key of its name.</summary>
    public string LocaKeyPart { get; set; } = "";
}
