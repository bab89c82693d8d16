using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Little stars that rise and fade all over its rectangle, or hearts.</summary>
public class Sparkles : Element
{
    private const float Life = 0.8f, HeartLife = 1.6f, Rise = 24, HeartRise = 48;

    /// <summary>Pixels of the picture, and of what lies inside its rim.</summary>
    private const int Side = 72, Inside = 58;

    private const string
        Star = "M50 0 L62 38 L100 50 L62 62 L50 100 L38 62 L0 50 L38 38 Z",
        Heart = "M50 92 C16 68 2 50 2 32 C2 16 15 6 28 6 C38 6 46 12 50 21 C54 12 62 6 72 6 C85 6 98 16 98 32 C98 50 84 68 50 92 Z";

    /// <summary>Drawn once: a shape that changes its size costs a graphics driver several steps in each frame.</summary>
    private static readonly Dictionary<(bool Hearts, SKColor Colour), Sprite> Pictures = [];

    private readonly List<Spark> sparks = [];
    private float due;

    public Sparkles() => (AnchorMin, AnchorMax, BlocksPointer) = (default, new(1), false);

    /// <summary>How many a second.</summary>
    public float Rate { get; set; } = 12;

    /// <summary>Those that are there already go their way in any case.</summary>
    public bool Playing { get; set; } = true;

    /// <summary>They are larger than stars, and take their time.</summary>
    public bool Hearts { get; set; }

    public SKColor Colour { get; set; } = Theme.Colours.Gold;

    /// <summary>Some rise from its upper edge, and reach beyond it by half their size.</summary>
    protected override float Bleed => 1.5f * Way;

    private float Span => Hearts ? HeartLife : Life;
    private float Way => Hearts ? HeartRise : Rise;

    protected override void OnUpdate(float seconds)
    {
        due = Playing ? MathF.Min(due + Rate * seconds, sparks.Count + 1) : 0;
        var any = false;
        foreach (var spark in sparks)
        {
            any |= spark.Age < Span;
            if (spark.Age >= Span && due >= 1) Begin(spark);
            spark.Age += seconds;
        }
        if (due >= 1 && sparks.Count < Rate * Span)
        {
            sparks.Add(new(Hearts ? 18 + Dice.Shared.Next(16) : 10 + Dice.Shared.Next(8)));
            Begin(sparks[^1]);
        }
        if (any) RedrawItself();
    }

    /// <summary>All at once: as elements of their own, each would be blended by itself.</summary>
    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (!Pictures.TryGetValue((Hearts, Colour), out var picture)) Pictures[(Hearts, Colour)] = picture = Draw();
        using var paint = new SKPaint();
        foreach (var spark in sparks)
        {
            var share = spark.Age / Span;
            if (share >= 1) continue;
            var light = MathF.Sin(share * MathF.PI);
            var size = spark.Size * (0.4f + 0.6f * light) * Side / Inside;
            paint.Color = SKColors.White.Fade(light);
            picture.Draw(canvas, Areas.Around(new(spark.Place.X, spark.Place.Y - Way * share), size, size), paint);
        }
    }

    private Sprite Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Side, Side));
        var place = SKRect.Create(Side, Side).Middle(Inside, Inside);
        if (Hearts) surface.Canvas.Shape(Heart, place, Colour, SKColors.White, 0.06f * Inside);
        else surface.Canvas.Shape(Star, place, SKColors.White, Colour, 0.11f * Inside);
        return new Sprite("", surface.Snapshot());
    }

    private void Begin(Spark spark)
    {
        due--;
        (spark.Age, spark.Place) = (0, new(Dice.Shared.NextSingle() * Width, Dice.Shared.NextSingle() * Height));
    }

    private sealed class Spark(float size)
    {
        public float Size => size;
        public float Age { get; set; }
        public SKPoint Place { get; set; }
    }
}
