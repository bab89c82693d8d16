using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the pieces of land that a park can grow by.</summary>
public sealed class ExtensionFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidExtensions;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidExtensions?.Invoke() ?? [];
}
