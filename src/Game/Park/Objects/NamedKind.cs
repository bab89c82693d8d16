/*
 * Keeps one dictionary for each TSelf, filled by the constructor and read by Parse, so that a word
 * leads to its one object. Equality by reference relies on this: a second object with the same
 * word makes Add throw.
 */
using System.Runtime.CompilerServices;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>A kind that server and game know by a word. There is one object for each word; two that are missing are not equal.</summary>
public abstract class NamedKind<TSelf> where TSelf : NamedKind<TSelf>
{
    private static readonly Dictionary<string, TSelf> Kinds = [];

    protected NamedKind(string name)
    {
        TypeString = name;
        Kinds.Add(name, (TSelf)this);
    }

    public string TypeString { get; }

    internal static TSelf Parse(string name)
    {
        // Kinds made by the static initialisers of TSelf are registered only when those have run,
        // and using this base class doesn't start them. Without this call an early Parse could
        // find nothing.
        RuntimeHelpers.RunClassConstructor(typeof(TSelf).TypeHandle);
        return Kinds.GetValueOrDefault(name)
            ?? throw new InvalidCastException($"Cannot cast {name} to {typeof(TSelf).Name}: no type found for {name}");
    }

    public static bool operator ==(NamedKind<TSelf>? left, NamedKind<TSelf>? right) => left is not null && left.Equals(right);
    public static bool operator !=(NamedKind<TSelf>? left, NamedKind<TSelf>? right) => !(left == right);
    /// <summary>
    /// A word that is not registered throws in Parse instead of giving false; null on either side
    /// gives false without parsing.
    /// </summary>
    public static bool operator ==(NamedKind<TSelf>? kind, string? name) => kind is not null && name is not null && kind == Parse(name);
    public static bool operator !=(NamedKind<TSelf>? kind, string? name) => !(kind == name);

    public override bool Equals(object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => TypeString.GetHashCode();
    public override string ToString() => TypeString;
}
