/*
 * Holds what products have in common, and in ExtensionInfoToken the raw members left for features.
 * The converter fills both; then the product manager passes the pieces that features make of them
 * to AddExtensionData.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc cref="IProductTemplate"/>
[JsonConverter(typeof(VOProductTemplateConverter))]
public class VOProductTemplate : AbstractExtensionDataProvider<IProductTemplateExtension>, IProductTemplate
{
    public MongoId Id { get; set; } = new();
    public IReadOnlyList<ProductCategory> Categories { get; set; } = [];
    public string Skin { get; set; } = "";
    public int MinLevel { get; set; }
    public ProductRarity Rarity { get; set; }
    public bool InFriendGift { get; set; }
    public IReadOnlyList<ParkType> ParkTypes { get; set; } = [];
    public IReadOnlyList<ShopCategory>? FilterCategories { get; set; }

    /// <summary>
    /// Worked out at the first read and then kept. It needs the extensions in place by then, since
    /// a convertible part is named after its result.
    /// </summary>
    public string Translation => field ??= ProductUtils.GetTranslation(this);
    public string DescriptionTranslation => field ??= ProductUtils.GetDescriptionTranslation(this);

    /// <summary>All that only some features can read.</summary>
    public JObject ExtensionInfoToken { get; } = [];

    public override void AddExtensionData(IProductTemplateExtension? piece)
    {
        // A feature answers null for a product that it has nothing for.
        if (piece is null) return;
        piece.ProductTemplate = this;
        base.AddExtensionData(piece);
    }
}
