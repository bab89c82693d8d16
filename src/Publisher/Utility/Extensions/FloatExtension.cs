namespace Marvet.Extensions;

/// <summary>Rounding in steps.</summary>
public static class FloatExtension
{
    /// <summary>The next multiple of a step at or above the value, which is first rounded to a whole number.</summary>
    public static int RoundToNextNumberStep(this float value, int numberStep)
    {
        var whole = (int)Math.Round((double)value);
        var rest = whole % numberStep;
        return rest == 0 ? whole : whole + numberStep - rest;
    }
}
