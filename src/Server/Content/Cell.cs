using System.Globalization;

namespace Halvorn.Fennic.Server.Content;

/// <summary>Reads one cell of a table: a number, a word, words separated by blanks, or <see cref="Entry"/>s separated by "; ".</summary>
internal static class Cell
{
    public static object? Read(string cell, Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return cell == "" ? null : Read(cell, inner);
        if (type == typeof(string)) return cell;
        if (type == typeof(bool)) return cell is "1" or "true";
        if (type.IsEnum) return cell == "" ? Activator.CreateInstance(type) : Enum.Parse(type, cell, ignoreCase: true);
        if (type == typeof(IReadOnlyList<Entry>)) return Entry.ReadAll(cell);
        if (type == typeof(IReadOnlyList<string>)) return cell.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (type.IsPrimitive) return cell == "" ? Activator.CreateInstance(type) : Convert.ChangeType(cell, type, CultureInfo.InvariantCulture);
        throw new ArgumentException($"A cell can't be read as {type.Name}.");
    }
}
