using System.Runtime.InteropServices;

namespace Halvorn.Engine.Canvas;

/// <summary>All that the picture of some elements depends on. It equals another if all parts do.</summary>
public sealed class Description : IEquatable<Description>
{
    private readonly List<object?> things = [];

    /// <summary>Values lie here one after another: as objects, they would be garbage whenever somebody compares.</summary>
    private readonly List<byte> values = [];

    public Description() { }

    internal Description(Description like)
    {
        things.AddRange(like.things);
        values.AddRange(like.values);
    }

    /// <returns>This, for more.</returns>
    public Description With(object? thing)
    {
        things.Add(thing);
        return this;
    }

    /// <inheritdoc cref="With(object?)"/>
    public Description With<T>(T value) where T : unmanaged
    {
        values.AddRange(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));
        return this;
    }

    public bool Equals(Description? other) =>
        other is not null && CollectionsMarshal.AsSpan(values).SequenceEqual(CollectionsMarshal.AsSpan(other.values))
        && CollectionsMarshal.AsSpan(things).SequenceEqual(CollectionsMarshal.AsSpan(other.things));

    public override bool Equals(object? other) => Equals(other as Description);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.AddBytes(CollectionsMarshal.AsSpan(values));
        foreach (var thing in things) hash.Add(thing);
        return hash.ToHashCode();
    }

    internal Description Clear()
    {
        things.Clear();
        values.Clear();
        return this;
    }
}
