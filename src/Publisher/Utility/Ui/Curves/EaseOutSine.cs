/*
 * Hands x unchanged to the engine's OutSine, which shapes the curve.
 */
using Halvorn.Engine.Tweening;

namespace Marvet.Services.Utility;

/// <summary>Ends slowly.</summary>
public sealed class EaseOutSine : EasingCurve
{
    public override float Evaluate(float x) => (float)Easing.OutSine.At(x);
}
