/*
 * Lets the engine's InSine serve as an EasingCurve, narrowed to float.
 */
using Halvorn.Engine.Tweening;

namespace Marvet.Services.Utility;

/// <summary>Begins slowly.</summary>
public sealed class EaseInSine : EasingCurve
{
    public override float Evaluate(float x) => (float)Easing.InSine.At(x);
}
