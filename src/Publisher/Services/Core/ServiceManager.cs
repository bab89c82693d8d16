using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Marvet.Services.Core;

/// <summary>
/// Where the publisher's services find each other, apart from the services of the game. They live as long as the world that they are in.
/// </summary>
/// <remarks>A new feature of the game takes the container of <c>Halvorn.Core.Service</c>, not this registry.</remarks>
public static class ServiceManager
{
    /// <summary>Heard once, when the services registered together are complete.</summary>
    public static event Action? EventAllRegistered
    {
        add => Services.AllRegistered += value;
        remove => Services.AllRegistered -= value;
    }

    private static ServiceRegistry Services => World.Current.System<ServiceRegistry>();

    public static T Register<T>() where T : class, IService, new()
    {
        var services = Services;
        if (services.TryGet<T>(out var known))
        {
            Log.Warning($"[Services] - Service {typeof(T).Name} already registered!");
            return known;
        }
        var service = ServiceRegistry.Make<T>("SERVICES");
        services.Add(service);
        services.CurrentGroup.Add(service);
        service.OnRegister();
        return service;
    }

    /// <summary>The service of this class, or the first that is one.</summary>
    public static T GetService<T>() where T : class =>
        Find<T>() ?? throw new InvalidOperationException($"Service {typeof(T).Name} NOT registered!");

    public static bool HasService<T>() where T : class => Find<T>() is not null;

    /// <summary>All that are one, in the order in which they were registered.</summary>
    public static List<T> GetServices<T>() where T : class => [.. Services.All.OfType<T>()];

    /// <summary>Completes the services registered since the last time.</summary>
    public static void OnRegisteredAll()
    {
        Log.Info("<color=#f48c42><b>[ Services ] - everything registered</b></color>");
        var services = Services;
        foreach (var service in services.CurrentGroup) service.OnAllRegistered();
        var heard = services.AllRegistered;
        services.AllRegistered = null;
        heard?.Invoke();
        services.CurrentGroup.Clear();
    }

    private static T? Find<T>() where T : class
    {
        var services = Services;
        if (services.TryGet<T>(out var service)) return service;
        if (services.FirstOf.TryGetValue(typeof(T), out var known)) return (T)known;
        if (services.All.OfType<T>().FirstOrDefault() is not { } first) return null;
        services.FirstOf[typeof(T)] = first;
        return first;
    }

    private sealed class ServiceRegistry : Registry<IService>
    {
        public Action? AllRegistered;

        public List<IService> CurrentGroup { get; } = [];

        /// <summary>What was found by a base class or an interface. None ever leaves, so the first stays the first.</summary>
        public Dictionary<Type, object> FirstOf { get; } = [];
    }
}
