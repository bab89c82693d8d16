/*
 * Offers "park_extension" first, then the identifiers of each table in the order of Tables.
 * Without the hook of ExcelFieldConverter only "park_extension" is left.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists everything that can stand in a park.</summary>
public sealed class EntityConverter : ValueListConverter
{
    private static readonly string[] Tables =
    [
        "villagers", "material_supplier", "building", "decoration", "animals", "plants", "enclosures", "containers", "fishing_spots",
    ];

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) =>
        ["park_extension", .. Tables.SelectMany(static table => ExcelFieldConverter.Column(table))];
}
