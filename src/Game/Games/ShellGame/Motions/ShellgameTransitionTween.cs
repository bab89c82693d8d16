/*
 * Fades in its panel while the reward grows from 0 to 1.2 in 0.3 seconds, then lets the reward
 * settle to 1 in another 0.1. It plays each time the component is enabled.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Games.ShellGame.Motions;

/// <summary>Lets a panel with a reward come into sight, and the reward swell up in it.</summary>
public sealed class ShellgameTransitionTween : Component
{
    private const float SwellTime = 0.3f, SettleTime = 0.1f, Swollen = 1.2f;

    /// <summary>
    /// Must be set before the first step of the tween, which writes its zoom without a null check.
    /// </summary>
    public Element Rewards { get; set; } = null!;

    public Sequence StartTransitionTween()
    {
        var (panel, tweens) = (Object.Find<Element>()!, World.System<Tweens>());
        return new Sequence(tweens)
            .Append(tweens.Start(this, SwellTime, share => panel.Alpha = share))
            .Join(tweens.Start(this, 0, Swollen, SwellTime, Scale).Ease(Easing.OutBack))
            .Append(tweens.Start(this, Swollen, 1, SettleTime, Scale).Ease(Easing.InBack));

        void Scale(float size) => Rewards.Zoom = size;
    }

    protected override void OnEnable() => StartTransitionTween();
}
