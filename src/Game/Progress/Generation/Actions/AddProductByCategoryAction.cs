using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Generation.Actions;

/// <summary>A generated reward: a product of a category that fits the player's level.</summary>
[ActionGenerator(typeof(AddProductAction))]
public sealed class AddProductByCategoryAction : VOGeneratableAction
{
    public ProductCategory Category { get; set; }
}
