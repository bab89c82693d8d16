/*
 * Turns text into a value of a requested type, or null when the text doesn't fit. Read strips
 * outer spaces, then tries a registered reader, enums, plain numbers and finally lists, whose
 * items go through Read again. The static constructor registers the built-in readers; a later Add
 * for the same type replaces the earlier one. Numbers and items are parsed with the invariant
 * culture, whatever the player's language.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Layout;

/// <summary>Reads the values that content files write as text.</summary>
public static class Values
{
    /// <summary>
    /// Keyed by the type without its Nullable wrapper, so bool and bool? share one reader.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Func<string, object?>> Readers = [];

    static Values()
    {
        Add(text => text);
        Add<bool?>(text => text switch { "true" or "yes" => true, "false" or "no" => false, _ => null });
        Add(text => Numbers(text) switch
        {
            [var both] => new Vector2(both),
            [var x, var y] => new Vector2(x, y),
            _ => (Vector2?)null,
        });
        Add(text => Numbers(text) switch
        {
            [var all] => new Vector3(all),
            [var x, var y, var z] => new Vector3(x, y, z),
            _ => (Vector3?)null,
        });
        // One, two or four numbers fit; three, or none, give null.
        Add(text => Numbers(text) switch
        {
            [var all] => new Padding(all),
            [var x, var y] => new Padding(x, y),
            [var left, var top, var right, var bottom] => new Padding(left, top, right, bottom),
            _ => (Padding?)null,
        });
        // A named colour with alpha 0 counts as not found, so a theme can't offer a fully
        // transparent one here.
        Add(text => Colours.Read(text) ?? (Theme.Find<SKColor>(text) is { Alpha: > 0 } named ? named : (SKColor?)null));
        // Channels go from 0–255 to 0–1, so 51 becomes 0.2; alpha is dropped.
        Add(text => Colours.Read(text) is { } paint ? new Paint(new Vector3(paint.Red, paint.Green, paint.Blue) / 255) : (Paint?)null);
        Add(Theme.Find<Tone>);
        Add(Theme.Find<TextStyle>);
        Add(Theme.Find<PanelStyle>);
        Add(IconBook.Find);
    }

    /// <param name="read">Returns none for what it doesn't understand.</param>
    public static void Add<T>(Func<string, T?> read) => Readers[Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T)] = text => read(text);

    /// <returns>None if the text is no such value.</returns>
    public static object? Read(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        text = text.Trim();
        if (Readers.TryGetValue(type, out var read)) return read(text);
        // Hyphens vanish and spaces become commas, which join flags: "top-left bold" is parsed as
        // "topleft,bold", ignoring case.
        if (type.IsEnum) return Enum.TryParse(type, text.Replace("-", "").Replace(' ', ','), true, out var named) ? named : null;
        if (type.IsPrimitive || type == typeof(decimal)) return Number(text, type);
        return ItemsOf(type) is { } kind && Items(text, kind) is { } items ? Listed(items, type) : null;
    }

    /// <summary>
    /// The copy is shallow: the new list holds the same items.
    /// </summary>
    internal static IList Copy(IList list)
    {
        if (list is Array array) return (IList)array.Clone();
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var item in list) copy.Add(item);
        return copy;
    }

    private static Type? ItemsOf(Type type) =>
        type.IsArray ? type.GetElementType() : Members.IsList(type) ? type.GetGenericArguments()[0] : null;

    private static object? Number(string text, Type type)
    {
        // Text out of range is refused like malformed text: "300" for a byte gives null.
        try { return Convert.ChangeType(text, type, CultureInfo.InvariantCulture); }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException) { return null; }
    }

    /// <summary>A star leaves a number open.</summary>
    private static float[]? Numbers(string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            // NaN marks the open number, so "* 5" read as a Vector2 gives (NaN, 5).
            if (parts[i] == "*") numbers[i] = float.NaN;
            else if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return null;
        }
        return numbers;
    }

    private static List<object>? Items(string text, Type type)
    {
        List<object> items = [];
        foreach (var part in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            // One bad item spoils the whole list: "1, x, 3" as int[] gives null, while empty text
            // gives an empty list.
            if (Read(part, type) is not { } item) return null;
            items.Add(item);
        }
        return items;
    }

    private static IList Listed(List<object> items, Type type)
    {
        var list = (IList)Activator.CreateInstance(type, type.IsArray ? [items.Count] : [])!;
        for (var i = 0; i < items.Count; i++)
        {
            // An array has its full length from the start and would throw on Add.
            if (list.IsFixedSize) list[i] = items[i];
            else list.Add(items[i]);
        }
        return list;
    }
}
