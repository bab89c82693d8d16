using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the ids that stand in the columns which <see cref="ExcelFieldAttribute"/> names.</summary>
public sealed class ExcelFieldConverter : ValueListConverter
{
    /// <summary>The ids of a column. Takes the names of the table and the column.</summary>
    public static Func<string, string, IEnumerable<string>>? GetValidValues;

    /// <summary>None without the hook.</summary>
    internal static IEnumerable<string> Column(string tableId, string columnName = "identifier") =>
        GetValidValues?.Invoke(tableId, columnName) ?? [];

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context)
    {
        var values = new List<string?>();
        foreach (var field in Annotations<ExcelFieldAttribute>(context))
        {
            if (field.CanBeNull && !values.Contains(null)) values.Add(null);
            values.AddRange(Column(field.TableId, field.ColumnName));
        }
        return values;
    }
}
