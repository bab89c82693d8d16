using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>Makes a product one that stands for a kind of emblem part. Using it does nothing by itself.</summary>
public sealed class EmblemProductInfo(EmblemPartType emblemPartType) : IProductTemplateExtension, ISpecialProductInfo
{
    public IProductTemplate ProductTemplate { get; set; } = null!;

    public EmblemPartType EmblemPartType => emblemPartType;

    public void HandleEffect() { }
}
