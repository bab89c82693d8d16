using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the special offers, with any of them and none.</summary>
public sealed class SpecialOffersFieldConverter : ValueListConverter
{
    public const string ANY_OFFER = "Any", NONE = "None";

    public static Func<List<string>>? GetValidValues;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => [ANY_OFFER, .. GetValidValues?.Invoke() ?? [], NONE];
}
