using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>Says which collections the tab of its object stands for.</summary>
public sealed class ProductCollectionCategoryFilter : Component
{
    public ProductCollectionCategory Filter { get; set; }
}
