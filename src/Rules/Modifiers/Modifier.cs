namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>Something that an event or the premium account changes for a while. <see cref="ActiveModifiers"/> says which counts.</summary>
public abstract record Modifier
{
    /// <summary>A modifier that names nothing is for everything. Tables and enums spell the same word in different cases.</summary>
    internal static bool Covers(string? named, string? subject) =>
        named is null || named.Equals(subject, StringComparison.OrdinalIgnoreCase);
}
