using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Tweening;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Two banks of clouds that come together from both sides, and part again.</summary>
public sealed class Clouds : Stack
{
    private Bank left = null!, right = null!;

    /// <summary>Seconds until they have met, and until they are gone again.</summary>
    public float Gathering { get; set; } = 0.4f;
    public float Parting { get; set; } = 1.3f;

    protected override void OnCreate()
    {
        base.OnCreate();
        (left, right) = (Object.Create("Left").Add(new Bank(-1)), Object.Create("Right").Add(new Bank(1)));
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
        foreach (var bank in (Bank[])[left, right]) bank.Transform.LocalPosition = new(bank.Side * share * (Width / 2 + Bank.Overlap * 2), 0, 0);
    }

    /// <summary>Covers its half of the window and a little more.</summary>
    private sealed class Bank : Element
    {
        public const float Overlap = 160;

        public Bank(int side)
        {
            (Side, Moves) = (side, true);
        }

        public int Side { get; }

        protected override float Bleed => Overlap * 2;

        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            var edge = area.MidX;
            for (var layer = 0; layer < 3; layer++)
            {
                var colour = SKColors.White.Mix(new(0xFFBFE0F2), (2 - layer) * 0.35f);
                var reach = Overlap * (1 - layer * 0.35f);
                canvas.Fill(Side < 0 ? area with { Left = area.Left - Overlap, Right = edge + reach - 90 } : area with { Left = edge - reach + 90, Right = area.Right + Overlap }, 0, colour);
                for (var i = -1; i * 110 < area.Height + 110; i++)
                {
                    var wobble = (i * 7 + layer * 3) % 5 * 14;
                    canvas.Disc(new(edge - Side * (reach - 100 + wobble), i * 110 + layer * 40), 96 + (i * 5 + layer) % 3 * 16, colour);
                }
            }
        }
    }
}
