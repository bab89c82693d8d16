namespace Halvorn.Core.Application;

/// <summary>A service with work to do before the game begins.</summary>
public interface IInitializable
{
    /// <summary>The phase in which it starts. A phase waits for the one before it.</summary>
    int PriorityNum { get; }

    bool IsInitialized { get; }

    void Initialize();

    void DeInitialize();
}
