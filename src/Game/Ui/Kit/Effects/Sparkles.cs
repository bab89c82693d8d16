using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Little stars that rise and fade all over its rectangle, or hearts.</summary>
public class Sparkles : Element
{
    private const float Life = 0.8f, HeartLife = 1.6f, Rise = 24, HeartRise = 48;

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

    protected override void OnUpdate(float seconds)
    {
        due = Playing ? MathF.Min(due + Rate * seconds, sparks.Count + 1) : 0;
        foreach (var spark in sparks)
        {
            if (spark.IsOver && due >= 1) Begin(spark);
            spark.Fly(seconds);
        }
        if (due >= 1 && sparks.Count < Rate * (Hearts ? HeartLife : Life)) Begin(AddSpark());
    }

    private Spark AddSpark()
    {
        var spark = Object.Create("Spark").Add(Hearts ? new Heart(Colour) : (Spark)new Star(Colour));
        sparks.Add(spark);
        return spark;
    }

    private void Begin(Spark spark)
    {
        due--;
        spark.Begin(new(Dice.Shared.NextSingle() * Width, Dice.Shared.NextSingle() * Height));
    }

    private abstract class Spark : Element
    {
        private readonly float life, rise;
        private float age;

        protected Spark(float life, float rise, float size)
        {
            (this.life, this.rise, age) = (life, rise, life);
            (AnchorMin, AnchorMax, Size) = (default, default, new(size));
        }

        public bool IsOver => age >= life;

        public void Begin(System.Numerics.Vector2 place) => (age, Position) = (0, place);

        public void Fly(float seconds)
        {
            age = MathF.Min(age + seconds, life);
            var share = age / life;
            Alpha = MathF.Sin(share * MathF.PI);
            Transform.LocalPosition = new(0, rise * share, 0);
            Zoom = 0.4f + 0.6f * Alpha;
        }
    }

    private sealed class Star(SKColor colour) : Spark(Life, Rise, 10 + Dice.Shared.Next(8))
    {
        protected override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Shape("M50 0 L62 38 L100 50 L62 62 L50 100 L38 62 L0 50 L38 38 Z", area, SKColors.White, colour, 1.5f);
    }

    private sealed class Heart(SKColor colour) : Spark(HeartLife, HeartRise, 18 + Dice.Shared.Next(16))
    {
        protected override void Paint(SKCanvas canvas, SKRect area) => canvas.Shape(
            "M50 92 C16 68 2 50 2 32 C2 16 15 6 28 6 C38 6 46 12 50 21 C54 12 62 6 72 6 C85 6 98 16 98 32 C98 50 84 68 50 92 Z", area,
            colour, SKColors.White, 1.5f);
    }
}
