namespace Halvorn.Core.Application;

/// <summary>Starts the services phase by phase.</summary>
public interface IInitializer
{
    bool AllInitialized { get; }

    /// <summary>Begins with the first phase. Once it has been called, it does nothing until the application has restarted.</summary>
    void InitializeAll();

    /// <param name="initializable">Takes part in each run from now on.</param>
    /// <param name="priority">Has no effect: the phase is <see cref="IInitializable.PriorityNum"/>.</param>
    void RegisterInitializable(IInitializable initializable, int priority);
}
