using System.Collections;

namespace Marvet.Services.Loading;

/// <summary>A service with work to do behind the loading screen.</summary>
public interface IInitializeableService
{
    bool IsInitialized { get; }

    /// <summary>How far it is, from 0 to 1.</summary>
    float Progress { get; }

    /// <summary>What the loading screen says meanwhile.</summary>
    string InitializeMessage { get; }

    GameInitializingPriorities Priority { get; }

    /// <summary>A routine, for as many frames as it takes.</summary>
    IEnumerator Initialize();

    /// <summary>A routine that ends its work. Whoever restarts the game runs it, not the loading service.</summary>
    IEnumerator Deinitialize()
    {
        yield break;
    }

    /// <summary>Everybody is ready. Comes again after each restart.</summary>
    void OnEverythingInitialized() { }
}
