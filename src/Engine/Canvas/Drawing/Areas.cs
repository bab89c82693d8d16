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
    }

    public static SKRect Around(SKPoint centre, float width, float height) =>
        SKRect.Create(centre.X - width / 2, centre.Y - height / 2, width, height);
}
