using System.Reflection;
using System.Runtime.CompilerServices;

namespace Halvorn.Engine.Memory;

/// <summary>Goes over the heap from object to object, and never twice to the same.</summary>
/// <param name="isApart">What counts for itself, and not as a part of whoever refers to it.</param>
internal sealed class HeapWalk(Predicate<object> isApart)
{
    private const int Header = 16;

    private static readonly MethodInfo SizeOf = typeof(Unsafe).GetMethod(nameof(Unsafe.SizeOf))!;

    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<Type, Shape> shapes = [];
    private readonly Stack<object> ahead = [];

    /// <summary>What counts for itself and has still to be measured.</summary>
    public Queue<object> Met { get; } = [];

    /// <summary>About how many bytes a thing takes, with all that hasn't been seen before and doesn't count for itself.</summary>
    public long Measure(object thing)
    {
        seen.Add(thing);
        ahead.Push(thing);
        long size = 0;
        while (ahead.TryPop(out var next)) size += Visit(next);
        return size;
    }

    private long Visit(object thing)
    {
        if (thing is string text) return Header + sizeof(char) * text.Length;
        if (thing is Array list)
        {
            var element = ShapeOf(list.GetType().GetElementType()!);
            if (element.Leads)
                foreach (var item in list) Meet(item);
            return Header + (long)element.Width * list.Length;
        }
        var shape = ShapeOf(thing.GetType());
        Follow(thing, shape);
        return Header + shape.Inside;
    }

    private void Follow(object thing, Shape shape)
    {
        foreach (var field in shape.Fields) Meet(field.GetValue(thing));
    }

    private void Meet(object? thing)
    {
        if (thing is null) return;
        // A value is part of what it lies in.
        if (thing is ValueType) Follow(thing, ShapeOf(thing.GetType()));
        else if (ShapeOf(thing.GetType()).Leads && seen.Add(thing))
        {
            if (isApart(thing)) Met.Enqueue(thing);
            else ahead.Push(thing);
        }
    }

    private Shape ShapeOf(Type type) => shapes.TryGetValue(type, out var known) ? known : shapes[type] = Describe(type);

    private Shape Describe(Type type)
    {
        // Such fields hold addresses, or the run-time's own things, of which there is no end.
        if (type.IsPointer || type.IsFunctionPointer || type.IsByRefLike || type.IsAssignableTo(typeof(MemberInfo))
            || type.IsAssignableTo(typeof(Assembly)) || type.IsAssignableTo(typeof(Module)) || type == typeof(Thread)) return new([], 0, nint.Size, false);
        var fields = new List<FieldInfo>();
        for (var at = type; at is not null; at = at.BaseType)
            fields.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        var width = type.IsValueType ? (int)SizeOf.MakeGenericMethod(type).Invoke(null, null)! : nint.Size;
        if (type.IsPrimitive || type.IsEnum) return new([], width, width, false);
        // A struct could hold itself only behind a reference, so this comes to an end.
        var inside = fields.Sum(field => field.FieldType.IsValueType ? ShapeOf(field.FieldType).Width : nint.Size);
        FieldInfo[] leading = [.. fields.Where(field => !field.FieldType.IsValueType ? !field.FieldType.IsPointer : ShapeOf(field.FieldType).Leads)];
        return new(leading, inside, width, !type.IsValueType || leading.Length > 0);
    }

    /// <param name="Fields">Those that lead to other objects.</param>
    /// <param name="Inside">The bytes of all its fields.</param>
    /// <param name="Width">The bytes of a field or element of this type.</param>
    /// <param name="Leads">Something can be found behind such a field or element.</param>
    private sealed record Shape(FieldInfo[] Fields, int Inside, int Width, bool Leads);
}
