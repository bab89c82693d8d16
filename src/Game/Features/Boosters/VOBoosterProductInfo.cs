using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>Says of a product in which packs it can lie.</summary>
/// <param name="InBooster">The ids of their templates.</param>
/// <param name="ReleaseDate">From when on.</param>
public sealed record VOBoosterProductInfo(IReadOnlyList<string> InBooster, EpochTime ReleaseDate) : IProductTemplateExtension
{
    public IProductTemplate ProductTemplate { get; set; } = null!;
}
