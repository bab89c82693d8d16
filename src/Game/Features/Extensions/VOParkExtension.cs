using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>A piece of land by which a park can grow.</summary>
public sealed class VOParkExtension
{
    public MongoId extension_id { get; set; } = new();
    public IBasePrice? Price { get; set; }

    /// <summary>From which level on it is sold.</summary>
    public int Level { get; set; }

    public int Width { get; set; }
    public int Height { get; set; }

    [JsonProperty("cell_x")]
    public int CellX { get; set; }

    [JsonProperty("cell_y")]
    public int CellY { get; set; }

    /// <summary>The terrain that it always has.</summary>
    [JsonProperty("override_terrain")]
    public string? OverrideTerrain { get; set; }
}
