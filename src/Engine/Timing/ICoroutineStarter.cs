using System.Collections;

namespace Halvorn.Engine.Timing;

/// <summary>Runs work over several frames for those who are no components, and for as long as the game runs.</summary>
public interface ICoroutineStarter
{
    /// <summary>Runs the first step before it returns.</summary>
    Routine StartCoroutine(IEnumerator routine);

    void StopCoroutine(Routine? routine);
}
