using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Writes into areas. What is too long first gets smaller, then loses its end, and never leaves its area.</summary>
public static class Lettering
{
    extension(SKCanvas canvas)
    {
        /// <param name="lines">How many lines the text may take.</param>
        public void Write(string text, TextStyle style, SKRect area, Spot at = Spot.Left, int lines = 1, bool rich = false)
        {
            if (text == "") return;
            var share = Element.ShareOf(at);
            var room = new TextRoom(area.Width, area.Height, lines, share.X) { Rich = rich, Icons = IconBook.Draw };
            var paragraph = new Paragraph(text, style, room);
            paragraph.Draw(canvas, area.Left, area.Top + (area.Height - paragraph.Height) * (1 - share.Y));
        }
    }

    extension(TextStyle style)
    {
        public TextStyle On(Tone tone) => style with { Colour = tone.Text, Rim = tone.TextRim };

        /// <summary>The width of a text in one line.</summary>
        public float WidthOf(string text, bool rich = false) =>
            MathF.Ceiling(new Paragraph(text, style, new TextRoom(Lines: 1) { Rich = rich, Icons = IconBook.Draw }).Width);
    }
}
