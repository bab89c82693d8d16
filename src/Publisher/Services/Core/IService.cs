namespace Marvet.Services.Core;

/// <summary>A service of the publisher, found by its class or by anything that it is.</summary>
public interface IService
{
    /// <summary>It has just joined the registry.</summary>
    void OnRegister() { }

    /// <summary>All that were registered together with it are there.</summary>
    void OnAllRegistered() { }

    /// <summary>It leaves the registry.</summary>
    void OnUnRegister() { }

    /// <summary>The host is about to load another scene.</summary>
    void OnBeforeSceneChanged() { }

    /// <summary>The other scene is loaded.</summary>
    void OnAfterSceneChanged() { }

    /// <summary>The other scene can be played.</summary>
    void OnSceneReady() { }
}
