using System.Collections;

namespace Marvet.Await;

/// <summary>For those who step a routine themselves to learn of its errors.</summary>
internal static class NestedRoutines
{
    /// <summary>Also steps the routines that it yields. Left to the engine, their errors would go past whoever watches.</summary>
    public static IEnumerator<object?> Flattened(this IEnumerator steps)
    {
        using var leaving = steps as IDisposable;
        while (steps.MoveNext())
        {
            if (steps.Current is IEnumerator nested)
            {
                using var inner = nested.Flattened();
                while (inner.MoveNext()) yield return inner.Current;
            }
            else yield return steps.Current;
        }
    }
}
