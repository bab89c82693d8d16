using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>A thing in a park as the server stores it. Each kind adds what only it has.</summary>
public abstract class VOParkObject : IVOParkObject
{
    /// <summary>Empty until it is placed for the first time.</summary>
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    /// <summary>The column of its anchor.</summary>
    public int cell_x { get; set; }

    /// <summary>The row of its anchor.</summary>
    public int cell_y { get; set; }

    /// <summary>In degrees.</summary>
    public float Rotation { get; set; }

    /// <summary>Which of its template's looks it has; none for the usual one.</summary>
    public string? VariantId { get; set; }

    /// <summary>The park lists the same thing a second time, and this one has to go.</summary>
    [JsonIgnore]
    public bool Duplicate { get; set; }

    [JsonIgnore]
    public abstract string TemplateId { get; set; }
}
