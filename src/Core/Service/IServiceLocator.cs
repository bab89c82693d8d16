namespace Halvorn.Core.Service;

/// <summary>Finds services by their type and, where one type has several, by a key.</summary>
public interface IServiceLocator
{
    /// <summary>A new object, with its constructor's arguments taken from the registered services.</summary>
    T BuildInstance<T>() where T : class;

    bool HasService<T>() where T : class;

    bool HasService<T>(string? key) where T : class;

    /// <summary>The service, or null where none is registered: who can do without it asks by <see cref="HasService{T}()"/>.</summary>
    T GetService<T>() where T : class;

    /// <inheritdoc cref="GetService{T}()"/>
    T GetService<T>(string? key) where T : class;

    /// <summary>Registers the given object, or a <typeparamref name="TImplementation"/> that is built when first asked for.</summary>
    void RegisterSingleton<TService, TImplementation>(string? key = null, TImplementation? singleton = null)
        where TService : class where TImplementation : class, TService;
}
