using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Input.Construction;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc cref="IProductTemplate"/>
public sealed class VOProductTemplate : AbstractExtensionDataProvider<IProductTemplateExtension>, IProductTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public string Skin { get; set; } = "";

    [JsonProperty("construction_info")]
    private VOConstructionPlan? ConstructionInfo
    {
        set { if (value is not null) AddExtensionData(value); }
    }

    public override void AddExtensionData(IProductTemplateExtension piece)
    {
        piece.ProductTemplate = this;
        base.AddExtensionData(piece);
    }
}
