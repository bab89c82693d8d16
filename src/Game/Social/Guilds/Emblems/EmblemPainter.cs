using System.Collections;
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>
/// Paints an emblem onto the one texture that all things of the park share, a strip in each frame. Whoever waits gets it with the emblem that
/// was asked for last.
/// </summary>
public sealed class EmblemPainter(Routines routines)
{
    private const int Size = 512, Strip = 51;

    private readonly List<Action<Texture>> waiting = [];

    /// <summary>The pictures that the emblem has to do without.</summary>
    private readonly List<string> missing = [];

    private Texture? texture;
    private Routine? painting;
    private string? look;

    /// <summary>One of those that were missing has been loaded since.</summary>
    public bool IsOutdated => missing.Exists(static name => IconUtils.GetEmblemIcon(name) is not null);

    public void Paint(IEmblemInfo emblem, Action<Texture> done)
    {
        var wanted = emblem.Look();
        var current = look == wanted && !IsOutdated;
        if (current && painting is null)
        {
            done(texture!);
            return;
        }
        waiting.Add(done);
        if (current) return;
        painting?.Stop();
        look = wanted;
        missing.Clear();
        painting = routines.Start(Compose(emblem));
    }

    /// <summary>Whoever waits goes on waiting for the next emblem.</summary>
    public void Drop()
    {
        painting?.Stop();
        (texture, painting, look) = (null, null, null);
    }

    private IEnumerator Compose(IEmblemInfo emblem)
    {
        var layers = new List<Layer>();
        foreach (var part in emblem.Parts())
        {
            if (IconUtils.GetEmblemIcon(part.EmblemId) is { } mask) layers.Add(new(part, mask));
            else missing.Add(part.EmblemId);
            yield return null;
        }

        // All parts are as large as the base, and lie where that does.
        var middle = (layers.Find(layer => layer.Part == emblem.EmblemBase) ?? layers.FirstOrDefault())?.Mask;
        var (left, low) = ((Size - middle?.Width ?? 0) / 2, (Size - middle?.Height ?? 0) / 2);
        texture ??= new Texture(Size, Size);
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var colour = Vector4.Zero;
                foreach (var layer in layers) colour = layer.Over(colour, x - left, y - low);
                Write(colour, texture.Pixels.Slice((y * Size + x) * 4, 4));
            }
            if (y % Strip == 0) yield return null;
        }
        texture.Apply();
        painting = null;
        var done = waiting.ToArray();
        waiting.Clear();
        foreach (var callback in done) callback(texture);
    }

    private static void Write(Vector4 colour, Span<byte> pixel)
    {
        colour = colour * 255 + new Vector4(0.5f);
        (pixel[0], pixel[1], pixel[2], pixel[3]) = ((byte)colour.X, (byte)colour.Y, (byte)colour.Z, (byte)colour.W);
    }

    /// <summary>A mask with the two colours that lie in it.</summary>
    private sealed class Layer(IEmblemPartInfo part, Sprite mask)
    {
        private readonly Vector4 dark = Of(part.PrimaryColour), light = Of(part.SecondaryColour);

        public IEmblemPartInfo Part => part;
        public Texture Mask { get; } = Texture.From(mask.ToImage());

        public Vector4 Over(Vector4 below, int x, int y)
        {
            if ((uint)x >= Mask.Width || (uint)y >= Mask.Height) return below;
            var pixel = Mask.Pixels.Slice((y * Mask.Width + x) * 4, 4);
            if (pixel[3] == 0) return below;
            var cover = pixel[3] / 255f;
            return Vector4.Lerp(below, Vector4.Lerp(dark, light, pixel[0] / 255f) with { W = cover }, cover);
        }

        private static Vector4 Of(IColour colour) =>
            new Vector4(colour.Color.Red, colour.Color.Green, colour.Color.Blue, byte.MaxValue) / byte.MaxValue;
    }
}
