/*
 * Walks through two values side by side and returns a Difference for each single member in which
 * they part. Differences turns both into plain kinds with Plain, lets Same judge single values,
 * and splits all else with PartsOf to call itself for each part, adding its name to the path.
 * Values must not lead back to themselves, as nothing else ends the descent.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Finds where two values differ, down to single members. What is missing counts as 0, false or empty.</summary>
internal static class Comparison
{
    /// <summary>Game and server count whole seconds, each on its own.</summary>
    private static readonly TimeSpan TimerTolerance = TimeSpan.FromSeconds(2);

    /// <summary>The game reckons fractions with fewer digits.</summary>
    private const double FractionTolerance = 1e-4;

    public static IEnumerable<Difference> Differences(string path, object? game, object? server)
    {
        (game, server) = (Plain(game), Plain(server));
        // The side that is there decides the kind, as the other may be null.
        var either = game ?? server;
        if (either is null or string or bool or long or double or DateTime) return Same(game, server) ? [] : [new(path, game, server)];
        // Whatever else there is to say of a thing that one side lacks, that is what matters.
        if (either is not IEnumerable && NameOf(either) is not null && (game is null || server is null))
            return [new(path, game is null ? null : "it", server is null ? null : "it")];
        // A side that is null has no parts, so each part of the other is held against nothing, and
        // those that are 0, false or empty drop out.
        var (held, stored) = (PartsOf(game), PartsOf(server));
        return held.Keys.Union(stored.Keys)
            .SelectMany(part => Differences($"{path} {part}", held.GetValueOrDefault(part), stored.GetValueOrDefault(part)));
    }

    /// <summary>
    /// The order counts. Fractions may differ by a share of the server's value: 5 at 50,000, but
    /// 0.0001 at 1 or less. Two whole numbers reach Equals and must match exactly.
    /// </summary>
    private static bool Same(object? game, object? server) => (game, server) switch
    {
        (DateTime held, DateTime stored) => (held - stored).Duration() <= TimerTolerance,
        (double or long, double) or (double, long) =>
            Math.Abs(Number(game) - Number(server)) <= FractionTolerance * Math.Max(1, Number(server)),
        (null or "" or false or 0L or 0.0, null or "" or false or 0L or 0.0) => true,
        _ => Equals(game, server),
    };

    private static double Number(object? value) => Convert.ToDouble(value, CultureInfo.InvariantCulture);

    /// <summary>
    /// Brings number types together, so that an int 5 equals a long 5. A time of 0 means none.
    /// </summary>
    private static object? Plain(object? value) => value switch
    {
        MongoId or Enum => $"{value}",
        EpochTime time => time.ToLong() == 0 ? null : time.DateTime,
        byte[] bytes => Convert.ToBase64String(bytes),
        int or uint or short or byte => Convert.ToInt64(value, CultureInfo.InvariantCulture),
        float or decimal => Number(value),
        _ => value,
    };

    /// <summary>
    /// Tables and sets are lists too, so they must come first. List entries without an id go by
    /// position, and a repeated id becomes "a (2)".
    /// </summary>
    private static Dictionary<string, object?> PartsOf(object? whole) => whole switch
    {
        null => [],
        IDictionary table => table.Keys.Cast<object>().ToDictionary(key => $"{key}", key => table[key]),
        IReadOnlySet<string> set => set.ToDictionary(member => member, object? (_) => true),
        IEnumerable list => list.Cast<object?>().Index().GroupBy(entry => NameOf(entry.Item) ?? $"{entry.Index}", entry => entry.Item)
            .SelectMany(same => same.Select((item, again) => (again == 0 ? same.Key : $"{same.Key} ({again + 1})", item))).ToDictionary(),
        _ => whole.GetType().GetProperties().Where(IsStored).ToDictionary(member => member.Name, member => member.GetValue(whole)),
    };

    /// <summary>
    /// Members without a setter are worked out from others and would only repeat a difference.
    /// </summary>
    private static bool IsStored(PropertyInfo member) =>
        member is { CanWrite: true, GetMethod.IsStatic: false } && !Attribute.IsDefined(member, typeof(JsonIgnoreAttribute));

    /// <summary>What has an id is found by it, wherever it stands in its list.</summary>
    private static string? NameOf(object? item) => item switch
    {
        VOParkObject thing => $"{thing.TemplateId} {thing.Id}",
        IUserProduct stack => $"{stack.ProductId} {stack.Id}",
        _ => item?.GetType().GetProperty("Id")?.GetValue(item)?.ToString(),
    };
}
