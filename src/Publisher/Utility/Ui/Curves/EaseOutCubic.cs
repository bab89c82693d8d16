using Halvorn.Engine.Tweening;

namespace Marvet.Services.Utility;

/// <summary>Begins fast and ends very slowly.</summary>
public sealed class EaseOutCubic : EasingCurve
{
    public override float Evaluate(float x) => (float)Easing.OutCubic.At(x);
}
