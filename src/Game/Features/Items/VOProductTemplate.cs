using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rendering.Models;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc cref="IProductTemplate"/>
public sealed class VOProductTemplate : AbstractExtensionDataProvider<IProductTemplateExtension>, IProductTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public string Skin { get; set; } = "";

    [JsonIgnore]
    public string Translation => Loca.Get($"product_{Id}_name");

    /// <summary>All that only some features can read.</summary>
    [JsonExtensionData]
    public JObject ExtensionInfoToken { get; set; } = [];

    public override void AddExtensionData(IProductTemplateExtension piece)
    {
        piece.ProductTemplate = this;
        base.AddExtensionData(piece);
    }
}
