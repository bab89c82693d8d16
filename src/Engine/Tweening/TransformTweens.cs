using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Tweening;

/// <summary>Moves, turns and scales things over time. Each change begins from what the thing is like when its turn has come.</summary>
public static class TransformTweens
{
    public static Tween TweenLocalPosition(this SceneObject thing, Vector3 to, float seconds) =>
        thing.Lead(seconds, static place => place.LocalPosition, (place, from, share) => place.LocalPosition = Vector3.Lerp(from, to, share));

    public static Tween TweenScale(this SceneObject thing, Vector3 to, float seconds) =>
        thing.Lead(seconds, static place => place.LocalScale, (place, from, share) => place.LocalScale = Vector3.Lerp(from, to, share));

    /// <summary>Turns it the short way.</summary>
    public static Tween TweenLocalRotation(this SceneObject thing, Quaternion to, float seconds) =>
        thing.Lead(seconds, static place => place.LocalRotation, (place, from, share) => place.LocalRotation = Quaternion.Slerp(from, to, share));

    /// <summary>Turns it by any angle, more than once around too.</summary>
    /// <param name="axis">In the thing's own space.</param>
    public static Tween TweenTurn(this SceneObject thing, Vector3 axis, float degrees, float seconds)
    {
        axis = Vector3.Normalize(axis);
        return thing.Lead(seconds, static place => place.LocalRotation, (place, from, share) =>
            place.LocalRotation = from * Quaternion.CreateFromAxisAngle(axis, degrees * share * MathF.PI / 180));
    }

    public static void CancelTweens(this SceneObject thing, bool callDone = false) => thing.World.System<Tweens>().Cancel(thing, callDone);

    public static bool Tweening(this SceneObject thing) => thing.World.System<Tweens>().Any(thing);

    private static Tween Lead<T>(this SceneObject thing, float seconds, Func<Transform, T> read, Action<Transform, T, float> write)
    {
        var from = default(T)!;
        return thing.World.System<Tweens>()
            .Start(thing, seconds, share => write(thing.Transform, from, share))
            .OnStart(() => from = read(thing.Transform));
    }
}
