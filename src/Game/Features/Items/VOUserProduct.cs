using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rendering.Models;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc/>
public sealed class VOUserProduct : IUserProduct
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("product_id")]
    public string ProductId { get; set; } = "";

    public int Count { get; set; }

    [JsonProperty("xp_count")]
    public int XpCount { get; set; }

    public IUserProductInfo? Info { get; set; }

    [JsonProperty("buy_count")]
    public int BuyCount { get; set; }

    [JsonIgnore]
    public bool IsNew { get; set; }

    [JsonIgnore]
    public IProductTemplate? ProductTemplate => ServiceLocator.GetService<IProductManager>().GetTemplate(ProductId);
}
