using System.Globalization;

namespace Halvorn.Fennic.Server.Features.Constants;

/// <summary>The named numbers of the game, from the table "constants".</summary>
internal sealed class GameConstants(Tables tables) : IFeature
{
    private readonly Dictionary<string, Row> rows = tables.Read<Row>("constants").ToDictionary(row => row.Name);

    public double this[string name] => double.Parse(rows[name].Value, CultureInfo.InvariantCulture);

    /// <summary>All but what only the server needs to know, and the named prices.</summary>
    [Templates("util")]
    public IReadOnlyDictionary<string, string> GetGameConstantsTable() =>
        rows.Values.Where(row => row.Kind == "constant").ToDictionary(row => row.Name, row => row.Value);

    private sealed record Row(string Name, string Value, string Kind);
}
