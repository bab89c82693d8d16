using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Progress.Conditions.Crafting;

/// <summary>Puts the stacks of parts first that are closest to making a product.</summary>
public sealed class ProductPartCountComparer : IComparer<IUserProduct>
{
    public int Compare(IUserProduct? x, IUserProduct? y) => Nullable.Compare(MissingOf(x), MissingOf(y));

    /// <returns>Less than 0 if there are more than it takes; none for what is no part.</returns>
    internal static int? MissingOf(IUserProduct? stack) =>
        stack?.ProductTemplate?.GetExtensionData<ConvertibleProductExtension>()?.RequiredAmount - stack?.Count;
}
