using System.Globalization;
using Halvorn.Engine.Sketching;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>What several pages have in the same form.</summary>
internal static class SketchExtensions
{
    /// <summary>A field with a name before it.</summary>
    /// <returns>Its text after what was typed.</returns>
    public static string NamedField(this Sketch sketch, string name, string text, float width = 200)
    {
        using var row = sketch.Row();
        sketch.Label(name);
        return sketch.Field(text, width);
    }

    /// <returns>0 for what is no whole number.</returns>
    public static int NumberField(this Sketch sketch, string name, int number) =>
        int.TryParse(sketch.NamedField(name, number.ToString(CultureInfo.InvariantCulture)), CultureInfo.InvariantCulture, out number) ? number : 0;

    public static string FilterField(this Sketch sketch, string filter) => sketch.NamedField("Filter:", filter);

    /// <summary>A name between two arrows.</summary>
    /// <returns>1 if the next one is wanted, -1 for the one before, or else 0.</returns>
    public static int Stepper(this Sketch sketch, string name)
    {
        const float arrow = 40;
        using var row = sketch.Row();
        var back = sketch.Button("<", arrow, style: DebugView.BUTTON_STYLE);
        sketch.Label(name, DebugView.LABEL_STYLE);
        sketch.Push(arrow);
        return sketch.Button(">", arrow, style: DebugView.BUTTON_STYLE) ? 1 : back ? -1 : 0;
    }
}
