using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>Copies a document with all that it holds, field by field: that is much faster than the way over JSON.</summary>
internal sealed class DeepCopy
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Func<object, object> Shallow =
        typeof(object).GetMethod(nameof(MemberwiseClone), Own)!.CreateDelegate<Func<object, object>>();

    /// <summary>The fields that a shallow copy would share with what it was made from. Null for what needs no copy.</summary>
    private static readonly ConcurrentDictionary<Type, FieldInfo[]?> SharedFields = [];

    /// <summary>Dictionaries and their lists of keys point at each other.</summary>
    private readonly Dictionary<object, object> made = new(ReferenceEqualityComparer.Instance);

    private DeepCopy() { }

    public static object Of(object document) => new DeepCopy().Copy(document)!;

    private object? Copy(object? value)
    {
        if (value is null || SharedFields.GetOrAdd(value.GetType(), FindShared) is not { } fields) return value;
        if (value is JsonNode node) return node.DeepClone();
        if (made.TryGetValue(value, out var known)) return known;
        var copy = Shallow(value);
        if (copy is Array array && !NeverChanges(array.GetType().GetElementType()!))
            for (var i = 0; i < array.Length; i++) array.SetValue(Copy(array.GetValue(i)), i);
        if (fields.Length > 0) made[value] = copy;
        foreach (var field in fields) field.SetValue(copy, Copy(field.GetValue(value)));
        return copy;
    }

    private static FieldInfo[]? FindShared(Type type) =>
        NeverChanges(type) ? null : [.. FieldsOf(type).Where(field => !NeverChanges(field.FieldType))];

    private static IEnumerable<FieldInfo> FieldsOf(Type? type) => type is null ? [] : type.GetFields(Own).Concat(FieldsOf(type.BaseType));

    private static bool NeverChanges(Type type) =>
        type.IsPrimitive || type == typeof(string) || type == typeof(JsonElement)
        || type.IsAssignableTo(typeof(IEqualityComparer)) || type.IsAssignableTo(typeof(IComparer))
        || type.IsValueType && FieldsOf(type).All(field => NeverChanges(field.FieldType));
}
