namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>One of the things that a dropdown offers.</summary>
public sealed record DropdownOption(string Text, string? Icon = null);
