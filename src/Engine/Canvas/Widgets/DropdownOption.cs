using Halvorn.Engine.Text;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>One of the things that a dropdown offers.</summary>
public record DropdownOption(string Text, string? Icon = null)
{
    /// <summary>The text holds <see cref="Markup"/>.</summary>
    public bool Rich { get; init; }
}
