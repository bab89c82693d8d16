using System.Reflection;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Content;

/// <summary>
/// The designed content: tab-separated tables in content/server/tables. A row becomes a record whose constructor parameters are the columns
/// that it wants, so "needed_xp" arrives as NeededXp. Empty cells give the parameter's default.
/// </summary>
internal sealed class Tables(ServerOptions options)
{
    private readonly string folder = Path.Combine(options.ContentFolder, "tables");

    public IEnumerable<string> Names => Directory.EnumerateFiles(folder, "*.tsv").Select(Path.GetFileNameWithoutExtension).Order()!;

    public IReadOnlyList<T> Read<T>(string table)
    {
        var constructor = typeof(T).GetConstructors().MaxBy(constructor => constructor.GetParameters().Length)!;
        var parameters = constructor.GetParameters();
        var file = Open(table);
        var places = parameters.Select(parameter => Array.IndexOf(file.Columns, Wire.Key(parameter.Name!))).ToArray();
        if (places.Contains(-1))
            throw new InvalidDataException($"{table}.tsv has no column \"{Wire.Key(parameters[places.IndexOf(-1)].Name!)}\".");
        return [.. file.Rows.Select((row, number) => (T)constructor.Invoke(
            [.. parameters.Select((parameter, i) => Value(file, number, row[places[i]], parameter))]))];
    }

    /// <summary>The columns and rows of a table as they stand.</summary>
    public (string[] Columns, IEnumerable<string[]> Rows) Cells(string table)
    {
        var file = Open(table);
        return (file.Columns, file.Rows);
    }

    private TableFile Open(string table) => new(Path.Combine(folder, $"{table}.tsv"));

    private static object? Value(TableFile file, int number, string cell, ParameterInfo parameter)
    {
        try
        {
            return cell == "" && parameter.HasDefaultValue ? parameter.DefaultValue : TableCell.Read(cell, parameter.ParameterType);
        }
        catch (Exception error) when (error is FormatException or ArgumentException or OverflowException)
        {
            throw file.Wrong(number, $"\"{cell}\" is no {Wire.Key(parameter.Name!)}.", error);
        }
    }
}
