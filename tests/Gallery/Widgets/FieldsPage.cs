/*
 * Shows the fields that take a value, each made by a function that States can call again, and each
 * with a size that fits its kind.
 */
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Gallery.Widgets;

/// <summary>All that takes a value.</summary>
public sealed class FieldsPage : WidgetPage
{
    private static readonly DropdownOption[] Languages = [new("Deutsch"), new("English"), new("Français"), new("日本語")];

    protected override void Fill()
    {
        Heads();
        States("Slider", () => new Slider { Value = 0.6f, Size = new(176, 40) });
        States("Text field", () => new TextField { Hint = "Name", Icon = "edit", Size = new(176, 48) });
        // With no title of its own, this row reads as the filled variant of the one above.
        States("", () => new TextField { Value = "Leo", Icon = "edit", Size = new(176, 48) });
        // The mark is set by hand; no rule checks the text.
        States("Wrong", () => new TextField { Value = "Leo!", Wrong = true, Size = new(176, 48) });
        States("Several lines", () => new TextField { Lines = true, Value = "We need 40 more stamps.\nWho helps?", Size = new(176, 96) });
        States("Colour", () => new ColourPicker { Colour = new(0xFF3F97D3), Size = new(176, 80) });
        // Counted from zero, so 1 chooses English.
        States("Dropdown", () => new Dropdown { Options = Languages, Chosen = 1, Size = new(176, 48) });
    }
}
