using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>Something that an animation tool has written down: an actor, one of its animations, an event or a package.</summary>
public sealed class Entity
{
    private const NumberStyles Lenient = NumberStyles.Float | NumberStyles.AllowThousands;

    public long Id { get; set; }
    public string SystemName { get; set; } = "";
    public string Name { get; set; } = "";
    public string Type { get; set; } = "";

    /// <summary>The first one of a name counts.</summary>
    public Property[] Properties { get; set; } = [];

    /// <summary>The ids of other entities.</summary>
    public long[] Referencing { get; set; } = [];

    /// <summary>The entity that it belongs to; 0 for none.</summary>
    public long Owner => Number("Owner", 0L, Lenient, null);

    public bool HasProperty(string key) => GetStringProperty(key) is not null;

    [return: NotNullIfNotNull(nameof(otherwise))]
    public string? GetStringProperty(string key, string? otherwise = null) =>
        Array.Find(Properties, property => property.Name == key)?.Value ?? otherwise;

    public int GetIntProperty(string key, int otherwise = 0, NumberStyles styles = Lenient, IFormatProvider? format = null) =>
        Number(key, otherwise, styles, format);

    public float GetFloatProperty(string key, float otherwise = 0, NumberStyles styles = Lenient, IFormatProvider? format = null) =>
        Number(key, otherwise, styles, format);

    /// <summary>Any number but 0 is true as well.</summary>
    public bool GetBoolProperty(string key, bool otherwise = false, NumberStyles styles = Lenient, IFormatProvider? format = null) =>
        bool.TryParse(GetStringProperty(key), out var word) ? word : Number(key, otherwise ? 1.0 : 0, styles, format) != 0;

    private T Number<T>(string key, T otherwise, NumberStyles styles, IFormatProvider? format) where T : struct, INumber<T> =>
        T.TryParse(GetStringProperty(key), styles, format ?? CultureInfo.InvariantCulture, out var number) ? number : otherwise;
}
