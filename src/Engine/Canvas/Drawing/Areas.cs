using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Ways to cut and place rectangles, so that no window needs coordinates of its own.</summary>
public static class Areas
{
    extension(SKRect area)
    {
        public SKPoint Centre => new(area.MidX, area.MidY);

        public SKRect Inset(float all) => area.Inset(all, all);

        public SKRect Inset(float x, float y) => new(area.Left + x, area.Top + y, area.Right - x, area.Bottom - y);

        public SKRect Moved(float x, float y) => new(area.Left + x, area.Top + y, area.Right + x, area.Bottom + y);

        /// <summary>A piece in the middle, on whole units.</summary>
        public SKRect Middle(float width, float height) =>
            SKRect.Create(MathF.Round(area.MidX - width / 2), MathF.Round(area.MidY - height / 2), width, height);

        /// <summary>Equal parts side by side. Their edges lie on whole units, so that they stay crisp.</summary>
        public SKRect[] Columns(int count, float gap = Theme.Space.Medium) =>
            [.. Parts(area.Left, area.Width, count, gap).Select(part => area with { Left = part.From, Right = part.To })];

        /// <summary>Equal parts one below the other.</summary>
        public SKRect[] Rows(int count, float gap = Theme.Space.Medium) =>
            [.. Parts(area.Top, area.Height, count, gap).Select(part => area with { Top = part.From, Bottom = part.To })];
    }

    private static IEnumerable<(float From, float To)> Parts(float start, float length, int count, float gap)
    {
        var part = (length - gap * (count - 1)) / count;
        for (var i = 0; i < count; i++, start += part + gap) yield return (MathF.Round(start), MathF.Round(start + part));
    }

    public static SKRect Around(SKPoint centre, float width, float height) =>
        SKRect.Create(centre.X - width / 2, centre.Y - height / 2, width, height);
}
