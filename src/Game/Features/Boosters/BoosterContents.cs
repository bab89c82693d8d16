/*
 * Links products to the packs that can hold them. GetExtensionData keeps the pack ids and the
 * release date from a product's JSON; PacksWith later matches them with the manager's templates,
 * for Offers and NameFor to answer from.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>Knows in which card packs a product can lie, and sends the player there who looks for it.</summary>
internal sealed class BoosterContents(IBoosterManager boosters) : IProductTemplateExtender, IProductSource
{
    /// <summary>
    /// Without an "in_booster" array the product gets no info and so lies in no pack. Without a
    /// "release_date" the moment of reading is taken, so it counts as released from then on.
    /// </summary>
    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw) => raw["in_booster"] is not JArray packs ? null
        : new VOBoosterProductInfo(
            [.. packs.Select(static pack => $"{pack}")],
            (long?)raw["release_date"] is { } seconds ? new EpochTime(seconds) : EpochTime.NOW());

    /// <summary>
    /// A pack counts only if it has a price, and the product only from its release.
    /// </summary>
    public bool Offers(IProductTemplate product) => PacksWith(product).Any();

    public string NameFor(IProductTemplate product) => string.Join(", ", PacksWith(product).Select(static pack => pack.NameTranslation));

    public void Open(IProductTemplate product) => boosters.OpenBoosterWindow();

    /// <summary>Those that he can buy.</summary>
    private IEnumerable<IBoosterTemplate> PacksWith(IProductTemplate product) =>
        product.GetExtensionData<VOBoosterProductInfo>() is { } info && info.ReleaseDate <= EpochTime.NOW()
            ? boosters.AllTemplates.Where(template => template.Prices.Count > 0 && info.InBooster.Contains($"{template.Id}")) : [];
}
