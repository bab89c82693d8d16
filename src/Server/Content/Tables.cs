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
        var (columns, rows) = Cells(table);
        var places = parameters.Select(parameter => Array.IndexOf(columns, Wire.Key(parameter.Name!))).ToArray();
        if (places.Contains(-1))
            throw new InvalidDataException($"{table}.tsv has no column \"{Wire.Key(parameters[places.IndexOf(-1)].Name!)}\".");
        return [.. rows.Select((row, number) => (T)constructor.Invoke(
            [.. parameters.Select((parameter, i) => Value(table, number, row[places[i]], parameter))]))];
    }

    /// <summary>The columns and rows of a table as they stand.</summary>
    public (string[] Columns, IEnumerable<string[]> Rows) Cells(string table)
    {
        var lines = File.ReadLines(Path.Combine(folder, $"{table}.tsv"))
            .Where(line => line != "").Select(line => line.Split('\t')).ToList();
        return (lines[0], lines.Skip(1));
    }

    private static object? Value(string table, int number, string cell, ParameterInfo parameter)
    {
        try
        {
            return cell == "" && parameter.HasDefaultValue ? parameter.DefaultValue : TableCell.Read(cell, parameter.ParameterType);
        }
        catch (Exception error) when (error is FormatException or ArgumentException or OverflowException)
        {
            throw new InvalidDataException($"{table}.tsv, row {number + 1}, {parameter.Name}: \"{cell}\" does not fit.", error);
        }
    }
}
