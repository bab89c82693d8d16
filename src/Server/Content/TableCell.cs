/*
 * Turns a cell's text into the type that a record's parameter asks for, testing special types
 * before general ones. Read calls itself for the inner type of a nullable and, through ReadList,
 * for the parts of a list, so elements obey the same rules as a lone cell.
 */
using System.Globalization;
using System.Reflection;

namespace Halvorn.Fennic.Server.Content;

/// <summary>
/// Reads one cell of a table: a number, a word, words separated by blanks, numbers by name as in "stump:2 boulder:1", or things that parse
/// themselves, separated by "; ". "all" is every value of an enumeration.
/// </summary>
internal static class TableCell
{
    public static object? Read(string cell, Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return cell == "" ? null : Read(cell, inner);
        if (type == typeof(string)) return cell;
        if (type == typeof(bool)) return cell is "1" or "true";
        if (type == typeof(IReadOnlyList<string>)) return Split(cell, ' ');
        if (type == typeof(IReadOnlyDictionary<string, int>))
            return Split(cell, ' ').Select(pair => pair.Split(':'))
                .ToDictionary(pair => pair[0], pair => int.Parse(pair[1], CultureInfo.InvariantCulture));
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IReadOnlyList<>))
            return ReadList(cell, type.GetGenericArguments()[0]);
        // An empty cell is the type's zero value here, such as 0 for an int, so enumerations and
        // Parse get no empty text.
        if (cell == "" && type.IsValueType) return Activator.CreateInstance(type);
        if (type.IsEnum) return Enum.Parse(type, cell, ignoreCase: true);
        var parse = type.GetMethod("Parse", [typeof(string), typeof(IFormatProvider)])
            ?? throw new ArgumentException($"A cell can't be read as {type.Name}.");
        // Unwrapped, a FormatException from Parse reaches Tables.Value as itself and is told with
        // its line; wrapped, it would slip past the filter there.
        return cell == "" ? null : parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [cell, CultureInfo.InvariantCulture], null);
    }

    private static Array ReadList(string cell, Type type)
    {
        if (type.IsEnum && cell == "all") return Enum.GetValues(type);
        // Numbers and enumeration values split at blanks, so "1 2 3" gives three ints; other types
        // may have blanks inside.
        var parts = Split(cell, type.IsPrimitive || type.IsEnum ? ' ' : ';');
        var list = Array.CreateInstance(type, parts.Length);
        for (var i = 0; i < parts.Length; i++) list.SetValue(Read(parts[i], type), i);
        return list;
    }

    private static string[] Split(string cell, char separator) =>
        cell.Split(separator, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
