using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Features.Extensions;

/// <inheritdoc/>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public class VOParkExtension : IParkExtension
{
    public MongoId extension_id { get; set; } = new();
    public IBasePrice? Price { get; set; }
    public int Level { get; set; }
    public int Width { get; set; }
    public int Height { get; set; }
    public int CellX { get; set; }
    public int CellY { get; set; }
    public string? OverrideTerrain { get; set; }
    public bool ExcludeEnclosure { get; set; }
    public int EnclosureObjectSpaceIncrease { get; set; }
    public int DecoSpaceIncrease { get; set; }
    public int SpaceIncrease { get; set; }

    /// <summary>It is offered only once a reward has said so.</summary>
    public bool UnlockedByAction { get; set; }

    /// <summary>It comes with the park.</summary>
    public bool InitiallyUnlocked { get; set; }

    /// <summary>How many of each sort the server strews on it when it is bought.</summary>
    public Dictionary<string, int>? Debris { get; set; }
}
