using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the payment packages by their own ids.</summary>
public sealed class PaymentPackagesIdFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidValues;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidValues?.Invoke() ?? [];
}
