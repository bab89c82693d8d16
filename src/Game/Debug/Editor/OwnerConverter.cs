/*
 * Offers the word "none", not null, for no owner, followed by the identifiers of the villagers.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists whom something can belong to.</summary>
public sealed class OwnerConverter : ValueListConverter
{
    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) =>
        ["none", .. ExcelFieldConverter.Column("villagers")];
}
