using System.Reflection;

namespace Halvorn.Core.Service;

/// <summary>
/// The container of all services. It builds each through its widest constructor, with the services that this one asks for;
/// what isn't registered arrives as null.
/// </summary>
public class ServiceManager : IServiceLocator, IDependencyInjector
{
    private const BindingFlags Creation = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions;

    private readonly List<ContainerEntry> entries = [];
    private readonly Dictionary<Type, List<ContainerEntry>> byType = [];
    private readonly List<Type> building = [];

    public ServiceManager() { }

    public ServiceManager(IServiceLocatorConfig? config) => config?.ConfigureServiceLocator(this);

    /// <summary>Hears of each object that the container has built: what a service needs before the service itself.</summary>
    public event Action<object>? Activated;

    public T GetService<T>() where T : class => GetService<T>(null);

    public T GetService<T>(string? key) where T : class => (T)Resolve(typeof(T), key)!;

    public bool HasService<T>() where T : class => HasService<T>(null);

    public bool HasService<T>(string? key) where T : class => HasService(typeof(T), key);

    public bool HasService(Type type, string? key) => Find(type, key) is not null;

    /// <summary>Whether anything at all has this key.</summary>
    public bool HasService(string? key) => entries.Exists(entry => entry.Key == key);

    public void RegisterSingleton<TService, TImplementation>(string? key = null, TImplementation? singleton = null)
        where TService : class where TImplementation : class, TService =>
        Register<TService>(key, _ => singleton ??= BuildInstance<TImplementation>());

    public void RegisterPerRequest<TService, TImplementation>(string? key = null)
        where TService : class where TImplementation : class, TService =>
        Register<TService>(key, static container => container.BuildInstance<TImplementation>());

    public void RegisterInstance<T>(string? key, T? implementation) where T : class => Register<T>(key, _ => implementation);

    /// <summary>Answers with what is registered for <typeparamref name="TImplementation"/>.</summary>
    public void RegisterAlias<TService, TImplementation>(string? key = null) where TService : class where TImplementation : class =>
        Register<TService>(key, static container => container.Resolve(typeof(TImplementation), null));

    /// <summary>Asks for every service once, so that all are there before the application starts.</summary>
    public void LoadServices()
    {
        foreach (var entry in entries) entry.FactoryMethod(this);
    }

    public T BuildInstance<T>() where T : class => (T)Build(typeof(T));

    public void InjectDependencies(object instance)
    {
        foreach (var property in instance.GetType().GetProperties())
        {
            if (property is { PropertyType.IsInterface: true, GetMethod.IsPublic: true, SetMethod.IsPublic: true }
                && Resolve(property.PropertyType, null) is { } service) property.SetValue(instance, service);
        }
    }

    /// <summary>The one place where objects come into being.</summary>
    protected virtual object ActivateInstance(Type type, object?[] arguments) =>
        WidestConstructor(type) is { } constructor && arguments.Length > 0
            ? constructor.Invoke(Creation, null, arguments, null)
            : Activator.CreateInstance(type, Creation, null, null, null)!;

    private void Register<T>(string? key, Func<ServiceManager, object?> factory)
    {
        if (Find(typeof(T), key) is { } known)
        {
            known.FactoryMethod = factory;
            return;
        }
        entries.Add(new(key, factory));
        if (!byType.TryGetValue(typeof(T), out var ofType)) byType[typeof(T)] = ofType = [];
        ofType.Add(entries[^1]);
    }

    private object? Resolve(Type type, string? key) => Find(type, key)?.FactoryMethod(this);

    private ContainerEntry? Find(Type type, string? key)
    {
        if (!byType.TryGetValue(type, out var ofType)) return null;
        foreach (var entry in ofType)
            if (entry.Key == key) return entry;
        // Who names no key takes any of this type; a key is never waived.
        return key is null ? ofType[0] : null;
    }

    private object Build(Type type)
    {
        if (building.Contains(type))
            throw new InvalidOperationException($"These need each other to be built: {string.Join(" > ", [.. building, type])}");
        building.Add(type);
        try
        {
            var parameters = WidestConstructor(type)?.GetParameters() ?? [];
            var built = ActivateInstance(type, Array.ConvertAll(parameters, parameter => Resolve(parameter.ParameterType, null)));
            Activated?.Invoke(built);
            return built;
        }
        finally { building.RemoveAt(building.Count - 1); }
    }

    private static ConstructorInfo? WidestConstructor(Type type) =>
        type.GetConstructors().MaxBy(static constructor => constructor.GetParameters().Length);

    private sealed class ContainerEntry(string? key, Func<ServiceManager, object?> factoryMethod)
    {
        public string? Key => key;
        public Func<ServiceManager, object?> FactoryMethod { get; set; } = factoryMethod;
    }

    /// <summary>For those who need a service later, or a new one each time, without holding the container.</summary>
    public sealed class FactoryFactory<T> where T : class
    {
        public Func<T> Create(ServiceManager container) => () => container.GetService<T>();
    }
}
