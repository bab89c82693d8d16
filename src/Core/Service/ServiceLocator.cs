namespace Halvorn.Core.Service;

/// <summary>Where code that no container builds finds the services.</summary>
/// <remarks>A new feature registers in this container. The publisher's registry is for the publisher's services alone.</remarks>
public static class ServiceLocator
{
    private static IServiceLocator? instance;

    /// <summary>Null until it is set, which can be done once in a run.</summary>
    public static IServiceLocator? Instance
    {
        get => instance;
        set => instance = instance is null ? value : throw new InvalidOperationException("Only one service Locator may be set!");
    }

    public static T BuildInstance<T>() where T : class => Instance!.BuildInstance<T>();

    public static bool HasService<T>(string? key = null) where T : class => Instance!.HasService<T>(key);

    public static T GetService<T>(string? key = null) where T : class => Instance!.GetService<T>(key);

    public static void RegisterSingleton<TService, TImplementation>(string? key = null, TImplementation? singleton = null)
        where TService : class where TImplementation : class, TService =>
        Instance!.RegisterSingleton<TService, TImplementation>(key, singleton);

    /// <summary>Ends the run. The next one in this process brings its own services.</summary>
    public static void Close() => instance = null;
}
