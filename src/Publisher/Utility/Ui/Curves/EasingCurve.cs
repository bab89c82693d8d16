namespace Marvet.Services.Utility;

/// <summary>An easing as an object, for those who bring curves of their own. A new feature takes the engine's <c>Easing</c>.</summary>
public abstract class EasingCurve
{
    /// <summary>How much of the change is done when this share of the time has passed.</summary>
    public abstract float Evaluate(float x);
}
