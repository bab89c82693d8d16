/*
 * Offers what the installed GetValidProductCollections hook returns, asked anew each time, or
 * nothing while there is no hook.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the collections of products.</summary>
public sealed class ProductCollectionConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidProductCollections;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidProductCollections?.Invoke() ?? [];
}
