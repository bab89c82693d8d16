namespace Halvorn.Core.Service;

/// <summary>Gives services to objects that it did not build.</summary>
public interface IDependencyInjector
{
    /// <summary>Fills every property that is public, writable and of a registered interface.</summary>
    void InjectDependencies(object instance);
}
