namespace Halvorn.Fennic.Rendering.Actors;

/// <summary>A number that follows another one, but only so fast.</summary>
public sealed class ContinuousFloat(float value, float changePerSecond = 5, float min = float.MinValue, float max = float.MaxValue)
{
    public float Value { get; private set; } = value;
    public float ChangePerSecond { get; set; } = changePerSecond;
    public float MinValue { get; set; } = min;
    public float MaxValue { get; set; } = max;

    /// <summary>At once, even beyond its bounds.</summary>
    public void Set(float value) => Value = value;

    /// <param name="changePerSecond">For this step only.</param>
    public void Change(float target, float deltaTime, float? changePerSecond = null)
    {
        var step = deltaTime * (changePerSecond ?? ChangePerSecond);
        Value = Math.Clamp(Math.Abs(target - Value) <= step ? target : Value + MathF.CopySign(step, target - Value), MinValue, MaxValue);
    }
}
