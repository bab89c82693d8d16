using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Tweening;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Two banks of clouds that come together from both sides, and part again.</summary>
public sealed class Clouds : Stack
{
    /// <summary>Seconds until they have met, and until they are gone again.</summary>
    public const float Gathering = 0.4f, Parting = 1.3f;

    private CloudBank left = null!, right = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        (left, right) = (Object.Create("Left").Add(new CloudBank(false)), Object.Create("Right").Add(new CloudBank(true)));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        var tweens = World.System<Tweens>();
        MoveApart(1);
        tweens.Start(this, 1, 0, Gathering, MoveApart).Ease(Easing.OutCubic);
        tweens.Start(this, 0, 1, Parting, MoveApart).Ease(Easing.InOutCubic).After(Gathering);
    }

    protected override void OnDisable()
    {
        World.System<Tweens>().Cancel(this);
        base.OnDisable();
    }

    private void MoveApart(float share)
    {
        var way = share * (Width / 2 + CloudBank.Overhang);
        (left.Transform.LocalPosition, right.Transform.LocalPosition) = (new(-way, 0, 0), new(way, 0, 0));
    }

    /// <summary>Covers one half of the window and hangs over into the other one.</summary>
    private sealed class CloudBank : Element
    {
        public const float Overhang = 310;

        private const float Edge = 200;
        private const int Puffs = 11, Layers = 3;

        private static readonly SKColor Shade = new(0xFFB9DDF0);

        private readonly bool rightwards;

        /// <param name="rightwards">It comes from the right.</param>
        public CloudBank(bool rightwards)
        {
            this.rightwards = rightwards;
            (Free, Moves, Size) = (true, true, new(Overhang, 0));
            var side = rightwards ? 1 : 0;
            (AnchorMin, AnchorMax, Pivot) = (new(side / 2f, 0), new((side + 1) / 2f, 1), new(side, 0.5f));
        }

        /// <summary>Nothing of it reaches beyond its edges, and a picture with room to spare would take long to make.</summary>
        protected override float Bleed => 0;

        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            if (rightwards) canvas.Scale(-1, 1, area.MidX, 0);
            // The same clouds each time.
            var random = new Random(rightwards ? 5 : 3);
            for (var layer = 0; layer < Layers; layer++)
            {
                var colour = Shade.Mix(SKColors.White, layer / (Layers - 1f));
                var edge = area.Right - Overhang + Edge * (0.6f - layer * 0.3f);
                canvas.Fill(area with { Right = edge }, 0, colour);
                for (var puff = 0; puff < Puffs; puff++)
                {
                    var radius = 60 + 90 * random.NextSingle();
                    canvas.Disc(new(edge + 40 * random.NextSingle(), area.Height * (puff + random.NextSingle()) / Puffs), radius, colour);
                }
            }
        }
    }
}
