using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Shakes what the player sees, and leaves it where it was.</summary>
/// <param name="intensity">1 is strong.</param>
/// <param name="duration">In seconds.</param>
/// <param name="target">What shakes; without it, the camera.</param>
/// <param name="uiModifier">How many units of the target's surroundings count as much as one of the park.</param>
public sealed class CameraShakeEffect(float intensity, float duration, SceneObject? target = null, float uiModifier = 1) : IEffect
{
    private const float TurnTime = 0.15f, MoveTime = 0.1f, MostDegrees = 3, MostMove = 0.5f;

    private Action? done;

    public void SetOnDoneCallback(Action callback) => done = callback;

    public void Start()
    {
        var shaking = target ?? World.Current.System<RenderStage>().MainCamera?.Object;
        if (!shaking.Exists())
        {
            done?.Invoke();
            return;
        }
        var place = shaking.Find<ShakenPlace>() ?? shaking.Add<ShakenPlace>();
        World.Current.System<Tweens>().Start(shaking, duration, share => Shake(place, share)).OnDone(() => done?.Invoke());
    }

    private void Shake(ShakenPlace place, float share)
    {
        var (time, strength) = (share * duration, intensity * (1 - share));
        var move = new Vector3(Swing(time / MoveTime), Swing(time / MoveTime - 0.5f), 0) * (MostMove * uiModifier * strength);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Swing(time / TurnTime) * MostDegrees * strength * MathF.PI / 180);
        place.Shake(move, turn);
    }

    private static float Swing(float times) => MathF.Sin(times * MathF.Tau);
}
