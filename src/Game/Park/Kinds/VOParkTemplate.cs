using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Kinds;

/// <inheritdoc cref="IParkTemplate"/>
public sealed class VOParkTemplate : IParkTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public ParkType Type { get; set; }

    [JsonProperty("extensions")]
    public List<VOParkExtension> ExtensionTemplates { get; set; } = [];

    IReadOnlyList<VOParkExtension> IParkTemplate.ExtensionTemplates => ExtensionTemplates;

    [JsonProperty("scene_name")]
    public string SceneName { get; set; } = "";

    public IBasePrice? Price { get; set; }
    public string? Unlock { get; set; }

    [JsonIgnore]
    public string LocalizedName => Loca.Get($"{Id}_name");
}
