using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <inheritdoc/>
public sealed class VOTerrainTemplate : ITerrainTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public IBasePrice? Price { get; set; }

    /// <summary>The parks that consist of it wherever nothing else is painted.</summary>
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public List<string> BaseForPark { get; set; } = [];

    /// <summary>The parks that can be painted with it.</summary>
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public List<string> AvailableInPark { get; set; } = [];

    public bool IsWater { get; set; }

    [JsonProperty("is_3D_terrain")]
    public bool Is3DTerrain { get; set; }

    [JsonIgnore]
    public TerrainDefinition? TerrainDefinition { get; set; }

    [JsonIgnore]
    public Sprite? Icon => IconUtils.GetIcon($"icon_{Id}");

    /// <summary>The same sort of land, which can look otherwise.</summary>
    public VOTerrainTemplate Clone() => (VOTerrainTemplate)MemberwiseClone();
}
