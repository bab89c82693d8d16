/*
 * Holds the two kinds as shared instances, made here because the constructor is private; other
 * code compares against them with ==, as IsPlant does, and the cast from a string goes through
 * Parse.
 */
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>Whether a decoration grows and wants to be watered.</summary>
[JsonConverter(typeof(NamedKindConverter<DecorationType>))]
public sealed class DecorationType : NamedKind<DecorationType>
{
    private DecorationType(string name) : base(name) { }

    public static DecorationType PLANT { get; } = new("plant");
    public static DecorationType OBJECT { get; } = new("object");

    public static explicit operator DecorationType(string name) => Parse(name);
}
