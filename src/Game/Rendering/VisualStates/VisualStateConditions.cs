namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Asks for several flags of a thing at once.</summary>
internal static class VisualStateConditions
{
    /// <summary>It has all of the one flags and none of the others.</summary>
    public static bool IsStateGiven(this IVisualGameEntityBinding binding, string[] required, string[] forbidden) =>
        Array.TrueForAll(required, binding.HasStateFlag) && !Array.Exists(forbidden, binding.HasStateFlag);
}
