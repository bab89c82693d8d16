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

    /// <summary>Those of the last things that fell, where no other is to land.</summary>
    private static readonly Queue<float> Taken = new([0, 0, 0, 0]);

    public Image Icon = null!;
    public Text Label = null!;

    /// <param name="target">From the middle of the canvas.</param>
    /// <param name="drop">It falls to the ground first and lies there for a moment.</param>
    /// <param name="delay">Seconds until it begins.</param>
    /// <param name="reached">Called when it has vanished.</param>
    public void StartMove(Vector2 target, bool drop, float delay, Action? reached)
    {
        var to = new Vector3(target, 0);
        if (drop) Drop(delay, () => Fly(to, Rest, reached));
        else Fly(to, delay, reached);
    }

    private void Drop(float delay, Action landed)
    {
        var (from, offset) = (Transform.LocalPosition, ChooseOffset());
        Zoom = 0;
        World.System<Tweens>().Start(this, 0.5f, 1, 0.3f, zoom => Zoom = zoom).After(delay);
        World.System<Tweens>().Start(this, DropTime, share =>
        {
            var height = DropHeight * (1 - (float)Easing.OutBounce.At(share));
            Transform.LocalPosition = from + new Vector3(offset * share, height, 0);
        }).After(delay).OnDone(landed);
    }

    private void Fly(Vector3 to, float delay, Action? reached)
    {
        var from = Transform.LocalPosition;
        var bend = new Vector3((Random.Shared.NextSingle() * 2 - 1) * MostBend, 0, 0);
        var way = Track.Through(from, (from + to) / 2 + bend, to);
        World.System<Tweens>().Start(this, FlightTime, share => Transform.LocalPosition = way.At(share))
            .Ease(Easing.InOutCubic).After(delay).OnDone(() => Vanish(reached));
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

    private static float ChooseOffset()
    {
        var free = Offsets.Except(Taken).ToArray();
        var offset = free[Random.Shared.Next(free.Length)];
        Taken.Dequeue();
        Taken.Enqueue(offset);
        return offset;
    }
}
