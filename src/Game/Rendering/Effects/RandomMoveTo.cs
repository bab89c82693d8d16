using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Flies over the canvas to a target, each time in another curve, and vanishes there.</summary>
public sealed class RandomMoveTo : Component
{
    private const float DropHeight = 150, DropTime = 0.8f, Rest = 0.5f, FlightTime = 0.75f, MostBend = 140;

    private static readonly float[] Offsets = [-200, -160, -120, -80, 80, 120, 160, 200];

    public Image Icon = null!;
    public Text Label = null!;

    /// <param name="target">From the middle of the canvas.</param>
    /// <param name="useRandomXOffset">It falls aside, where none of the last ones did.</param>
    /// <param name="onTargetReached">Called when it has vanished.</param>
    /// <param name="showDropAnimation">It falls to the ground first and lies there for a moment.</param>
    /// <param name="shake">It wobbles when it arrives.</param>
    /// <param name="delay">Seconds until it begins.</param>
    public void StartMove(
        Vector2 target, bool useRandomXOffset, Action? onTargetReached, bool showDropAnimation, bool shake, float delay = 0)
    {
        var to = new Vector3(target, 0);
        if (showDropAnimation) Drop(ChooseOffset(useRandomXOffset), delay, () => Fly(to, Rest, Arrive));
        else Fly(to, delay, Arrive);

        void Arrive()
        {
            if (shake) World.System<Tweens>().Start(this, 0, 30, 0.2f, turn => Transform.LocalAngles = new(0, 0, turn)).Ease(Easing.Shake);
            Vanish(onTargetReached);
        }
    }

    private void Drop(float offset, float delay, Action landed)
    {
        var from = Transform.LocalPosition;
        Zoom = 0;
        World.System<Tweens>().Start(this, 0.5f, 1, 0.3f, zoom => Zoom = zoom).After(delay);
        World.System<Tweens>().Start(this, DropTime, share =>
        {
            var height = DropHeight * (1 - (float)Easing.OutBounce.At(share));
            Transform.LocalPosition = from + new Vector3(offset * share, height, 0);
        }).After(delay).OnDone(landed);
    }

    private void Fly(Vector3 to, float delay, Action arrived)
    {
        var from = Transform.LocalPosition;
        var bend = new Vector3((Dice.Shared.NextSingle() * 2 - 1) * MostBend, 0, 0);
        var way = Track.Through(from, (from + to) / 2 + bend, to);
        World.System<Tweens>().Start(this, FlightTime, share => Transform.LocalPosition = way.At(share))
            .Ease(Easing.InOutCubic).After(delay).OnDone(arrived);
    }

    private void Vanish(Action? reached)
    {
        World.System<Tweens>().Start(this, 1, 1.3f, 0.2f, zoom => Zoom = zoom).Ease(Easing.OutBounce);
        World.System<Tweens>().Start(this, 1.3f, 0, 0.1f, zoom => Zoom = zoom).Ease(Easing.InQuad).After(0.22).OnDone(() =>
        {
            Object.Destroy();
            reached?.Invoke();
        });
    }

    private float Zoom { set => Transform.LocalScale = new Vector3(value, value, 1); }

    private float ChooseOffset(bool aside)
    {
        var taken = World.System<Taken>();
        var free = Offsets.Except(taken).ToArray();
        var offset = aside ? free[Dice.Shared.Next(free.Length)] : 0;
        taken.Dequeue();
        taken.Enqueue(offset);
        return offset;
    }

    /// <summary>The offsets of the last things that fell, where no other is to land.</summary>
    private sealed class Taken() : Queue<float>([0, 0, 0, 0]);
}
