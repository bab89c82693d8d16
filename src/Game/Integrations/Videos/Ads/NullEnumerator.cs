using System.Collections;

namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>A routine with nothing to do.</summary>
public readonly struct NullEnumerator : IEnumerator
{
    public object? Current => null;

    public bool MoveNext() => false;

    public void Reset() { }
}
