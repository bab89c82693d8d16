using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Little stars that rise and fade all over its rectangle.</summary>
public class Sparkles : Element
{
    private const float Life = 0.8f, Rise = 24;

    private readonly List<Star> stars = [];
    private float due;

    public Sparkles() => (AnchorMin, AnchorMax, BlocksPointer) = (default, new(1), false);

    /// <summary>How many a second.</summary>
    public float Rate { get; set; } = 12;

    /// <summary>Those that are there already go their way in any case.</summary>
    public bool Playing { get; set; } = true;

    public SKColor Colour { get; set; } = Theme.Colours.Gold;

    protected override void OnUpdate(float seconds)
    {
        due = Playing ? MathF.Min(due + Rate * seconds, stars.Count + 1) : 0;
        foreach (var star in stars)
        {
            if (star.Age >= Life && due >= 1) Begin(star);
            star.Fly(seconds);
        }
        if (due >= 1 && stars.Count < Rate * Life) Begin(AddStar());
    }

    private Star AddStar()
    {
        var star = Object.Create("Star").Add(new Star(Colour));
        stars.Add(star);
        return star;
    }

    private void Begin(Star star)
    {
        due--;
        star.Age = 0;
        star.Position = new(Dice.Shared.NextSingle() * Width, Dice.Shared.NextSingle() * Height);
    }

    private sealed class Star : Element
    {
        private readonly SKColor colour;

        public Star(SKColor colour)
        {
            this.colour = colour;
            (AnchorMin, AnchorMax, Size) = (default, default, new(10 + Dice.Shared.Next(8)));
        }

        public float Age { get; set; } = Life;

        public void Fly(float seconds)
        {
            Age = MathF.Min(Age + seconds, Life);
            var share = Age / Life;
            Alpha = MathF.Sin(share * MathF.PI);
            Transform.LocalPosition = new(0, Rise * share, 0);
            Zoom = 0.4f + 0.6f * Alpha;
        }

        protected override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Shape("M50 0 L62 38 L100 50 L62 62 L50 100 L38 62 L0 50 L38 38 Z", area, SKColors.White, colour, 1.5f);
    }
}
