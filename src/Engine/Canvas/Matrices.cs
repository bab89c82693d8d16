using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>
/// The sums that are done for each element in each frame. Skia's own are calls into its library, which cost more than they reckon; they
/// are only asked about what is turned or seen in perspective.
/// </summary>
internal static class Matrices
{
    extension(in SKMatrix matrix)
    {
        /// <summary>First the inner one, then this.</summary>
        public SKMatrix After(in SKMatrix inner) => matrix.IsUpright && inner.IsUpright
            ? new(
                matrix.ScaleX * inner.ScaleX, 0, matrix.ScaleX * inner.TransX + matrix.TransX,
                0, matrix.ScaleY * inner.ScaleY, matrix.ScaleY * inner.TransY + matrix.TransY, 0, 0, 1)
            : matrix.PreConcat(inner);

        public SKRect Map(SKRect area) => matrix.IsUpright
            ? new(
                area.Left * matrix.ScaleX + matrix.TransX, area.Top * matrix.ScaleY + matrix.TransY,
                area.Right * matrix.ScaleX + matrix.TransX, area.Bottom * matrix.ScaleY + matrix.TransY)
            : matrix.MapRect(area);

        private bool IsUpright => matrix is { SkewX: 0, SkewY: 0, Persp0: 0, Persp1: 0, Persp2: 1, ScaleX: >= 0, ScaleY: >= 0 };
    }
}
