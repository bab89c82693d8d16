using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Ui.Kit.Menus;

/// <summary>A ring of buttons around a thing, or a part of one, that spreads out when it opens. Angles are degrees.</summary>
public class RingLayoutGroup : RingMenu
{
    private float time = float.PositiveInfinity;

    public RingLayoutGroup() => Radius = 96;

    /// <summary>The arc that the members span.</summary>
    public float Fill { get; set => Change(ref field, value); } = 360;

    /// <summary>Where the first one stands, from the right.</summary>
    public float StartOffset { get; set => Change(ref field, value); }

    /// <summary>
    /// The arc is as long as the members need, at most <see cref="Fill"/>, and lies below the thing; clockwise, above it.
    /// </summary>
    public bool DynamicStartOffset { get; set => Change(ref field, value); }

    public DistributionMode Distribution { get; set => Change(ref field, value); }
    public CircleDirection Direction { get; set => Change(ref field, value); }

    /// <summary>The arc is at least this long for each member.</summary>
    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>Seconds.</summary>
    public float AnimationDuration { get; set; } = 1;

    private int Way => Direction is CircleDirection.Clockwise ? -1 : 1;

    /// <summary>How much of the arc is spread out.</summary>
    private float Spread => time >= AnimationDuration ? 1 : Math.Clamp((float)Easing.OutBack.At(time / AnimationDuration), 0, 1);

    private (float Start, float Length) Arc
    {
        get
        {
            if (!DynamicStartOffset) return (StartOffset, Math.Clamp(Spacing * Members.Count, Fill, 360));
            var first = Members.Count > 0 ? Members[0].AskHeight(Members[0].AskWidth().Wanted).Wanted : 0;
            var length = MathF.Min(Members.Count * MathF.Atan(first / Radius) * 180 / MathF.PI, Fill);
            return ((360 - length) / 2 + 90, length);
        }
    }

    protected override (float From, float Sweep) Band => (Arc.Start * Way, MathF.Min(Arc.Length, 359.9f) * Spread * Way);

    public void DoRingAnimation()
    {
        time = 0;
        Unfold();
        Relayout();
    }

    protected override float AngleOf(int member, int count)
    {
        var (start, length) = Arc;
        var even = Distribution is DistributionMode.EvenOffset;
        // On a full ring the last place would be the first once more.
        var step = length * Spread / Math.Max(1, even || length >= 360 ? count : count - 1);
        return (start + step * (member + (even ? 0.5f : 0))) * Way;
    }

    protected override void OnUpdate(float seconds)
    {
        if (time >= AnimationDuration) return;
        // A halted game shows its menus all the same.
        time += World.Clock.RealDelta;
        if (Spread == 1) time = AnimationDuration;
        Relayout();
        RedrawItself();
    }
}
