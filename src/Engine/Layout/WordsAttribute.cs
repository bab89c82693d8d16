namespace Halvorn.Engine.Layout;

/// <summary>Shown to the player: content files give the key of a text. "key" in a file means the first such property of a class.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class WordsAttribute : Attribute;
