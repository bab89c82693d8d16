/*
 * Wraps the engine's InOutSine as an EasingCurve, passing x on unclamped.
 */
using Halvorn.Engine.Tweening;

namespace Marvet.Services.Utility;

/// <summary>Begins and ends slowly.</summary>
public sealed class EaseInOutSine : EasingCurve
{
    public override float Evaluate(float x) => (float)Easing.InOutSine.At(x);
}
