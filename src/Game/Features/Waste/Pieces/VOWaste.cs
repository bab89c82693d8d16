using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>A piece of litter. The server only knows how many there are.</summary>
[JsonConverter(typeof(VOWasteConverter))]
public class VOWaste
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public int CellX { get; set; }

    public int CellY { get; set; }
}
