using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>A home for animals in a park.</summary>
public sealed class VOEnclosure : VOParkObject, IConstructionData, IPathConnectorData
{
    public string enclosure_id { get; set; } = "";

    /// <summary>For animals. It grows with each extension.</summary>
    public int Space { get; set; }

    /// <summary>By how many blocks it has grown.</summary>
    public int Extensions { get; set; }

    [JsonProperty("DecoSpace")]
    public int DecoSpace { get; set; }

    [JsonProperty("EnclosureObjectSpace")]
    public int EnclosureObjectSpace { get; set; }

    /// <summary>Its shape, packed as cell sets do it; none as long as it has the shape that it is sold in.</summary>
    public byte[]? Cells { get; set; }

    /// <summary>When it will be built; none once it is.</summary>
    public EpochTime? CompletionTime { get; set; }

    public EpochTime? FoodTime { get; set; }

    public EpochTime? CareTime { get; set; }

    public EpochTime? PlayTime { get; set; }

    public bool ConnectedToEntrance { get; set; }

    /// <summary>Its floor; empty for the one that its type usually has.</summary>
    [JsonProperty("ground")]
    public string? groundMat { get; set; }

    /// <summary>When a need of all animals in it is due; none if nobody has begun to wait.</summary>
    public EpochTime? TimeOf(NeedType need) => need switch
    {
        NeedType.Food => FoodTime,
        NeedType.Care => CareTime,
        _ => PlayTime,
    };

    public void SetTime(NeedType need, EpochTime? time)
    {
        if (need == NeedType.Food) FoodTime = time;
        else if (need == NeedType.Care) CareTime = time;
        else PlayTime = time;
    }

    public override string TemplateId { get => enclosure_id; set => enclosure_id = value; }
}
