using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the payment packages by the ids that the store knows.</summary>
public sealed class PaymentPackagesPackageIdFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidValues;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidValues?.Invoke() ?? [];
}
