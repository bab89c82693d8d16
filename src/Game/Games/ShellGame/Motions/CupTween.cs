using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Games.ShellGame.Motions;

/// <summary>Puts a cup over what it hides, and takes it away again.</summary>
/// <param name="cup">The cup.</param>
/// <param name="rewards">What lies beneath it.</param>
/// <param name="glow">The light around that.</param>
/// <param name="particles">Play when what was chosen appears.</param>
public sealed class CupTween(Element cup, Element rewards, Element glow, SceneObject particles)
{
    private const float HalfTurn = 180, Deep = 400, Low = 100, Sunk = 50;

    /// <summary>It is the one that the player has chosen.</summary>
    public bool CheckReward { get; set; }

    private Tweens Tweens => cup.World.System<Tweens>();

    /// <summary>The things shrink away, and the cup turns over them.</summary>
    public Sequence StartTween()
    {
        (glow.Alpha, cup.Alpha) = (0, 0);
        return new Sequence(Tweens)
            .Insert(0, Scale(1, 1.2f, 0.2f, Easing.InSine))
            .Insert(0.2, Scale(1.2f, 0, 0.3f, Easing.OutSine))
            .Insert(0.2, Sink(0, Low, 0.3f, Easing.InSine))
            .Insert(0.2, Fade(rewards, 1, 0, 0.3f))
            .Insert(0.5, Turn(0, HalfTurn, 0.4f))
            .Insert(0.5, Fade(cup, 0, 1, 0.2f))
            .Pause(0.9);
    }

    /// <summary>The cup turns away, and the things come back.</summary>
    public Sequence EndTween()
    {
        var depth = CheckReward ? Low : Deep;
        var sequence = new Sequence(Tweens)
            .Insert(0, Turn(HalfTurn, 0, 0.4f))
            .Insert(0, Fade(rewards, 0, 1, 0.4f))
            .Insert(0, Fade(cup, 1, 0, 0.1f))
            .Insert(0.4, Fade(glow, 0, 1, 0.3f))
            .Insert(0.7, Scale(0, 1, 0.5f, Easing.OutBack))
            .Insert(0.7, Sink(depth, 0, 0.5f, Easing.OutBack))
            .Pause(0.6);
        if (!CheckReward) return sequence;
        sequence.Insert(0.7, Tweens.Call(cup, 0, () => particles.ActiveSelf = true));
        return sequence.OnDone(() => particles.ActiveSelf = false);
    }

    /// <summary>What was chosen flies to where it will be shown, and all else goes.</summary>
    public Sequence TransitionTween(Element endPoint)
    {
        var sequence = new Sequence(Tweens).Insert(0, Fade(glow, glow.Alpha, 0, 0.4f));
        if (!CheckReward)
        {
            return sequence.Insert(0, Fade(rewards, 1, 0, 0.4f)).Insert(0, Sink(0, Sunk, 0.4f, Easing.OutQuad)).Pause(0.1);
        }
        var way = rewards.FromPixels(endPoint.ToPixels(new Vector2(endPoint.Width, endPoint.Height) / 2))
            - new Vector2(rewards.Width, rewards.Height) / 2;
        return sequence
            .Insert(0, Tweens.Start(cup, 0.4f, share => Shift(way * share)).Ease(Easing.InOutSine))
            .Insert(0.4, Scale(1, 1.2f, 0.2f, Easing.OutSine))
            .Insert(0.6, Scale(1.2f, 0, 0.2f, Easing.InSine))
            .Pause(0.1);
    }

    private Tween Turn(float from, float to, float seconds) => Tweens.Start(cup, from, to, seconds, degrees =>
        cup.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees)))
        .Ease(Easing.InOutBack);

    private Tween Fade(Element thing, float from, float to, float seconds) =>
        Tweens.Start(cup, from, to, seconds, share => thing.Alpha = Math.Clamp(share, 0, 1));

    private Tween Scale(float from, float to, float seconds, Easing easing) =>
        Tweens.Start(cup, from, to, seconds, size => rewards.Zoom = size).Ease(easing);

    private Tween Sink(float from, float to, float seconds, Easing easing) =>
        Tweens.Start(cup, from, to, seconds, depth => Shift(new(0, -depth))).Ease(easing);

    private void Shift(Vector2 from) => rewards.Transform.LocalPosition = new(from, 0);
}
