using System.Diagnostics.CodeAnalysis;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Spatial;

namespace Halvorn.Core.Entities;

/// <summary>
/// A thing of the park: an animal, a path, a visitor. All that it can do comes from its modules; it owns those that were added and
/// disposes them with itself.
/// </summary>
public sealed partial class GameEntity : InstanceCounted<GameEntity>, IDisposable
{
    private static readonly IEntityManager Nowhere = new NullEntityManager();

    private readonly List<object> modules = [];
    private GameEntityState currentState;

    /// <summary>Where it stands. Every finished entity has one; it is null before and after.</summary>
    [AllowNull]
    public ISpatialModule Spatial { get; set; } = null!;

    /// <summary>How it looks. Every finished entity has one; it is null before and after.</summary>
    [AllowNull]
    public IRenderModule Renderer
    {
        get;
        set
        {
            field = value!;
            value?.Owner = this;
        }
    } = null!;

    /// <summary>Who holds it. Without a manager it sees an empty world.</summary>
    [AllowNull]
    public IEntityManager EntityManager
    {
        get;
        set
        {
            var old = field;
            field = value ?? Nowhere;
            foreach (var listener in GetModules<IGameEntityManagerListener>()) listener.OnNewEntityManager(old);
        }
    } = Nowhere;

    /// <summary>Tells the modules whenever it is set.</summary>
    public GameEntityState CurrentState
    {
        get => currentState;
        set
        {
            var old = currentState;
            currentState = value;
            // A listener may set another state: those after it hear of that one.
            foreach (var listener in GetModules<IGameEntityStateListener>()) listener.OnEntityStateChanged(old, currentState);
        }
    }

    public bool Disposed { get; private set; }

    public void AddModule(object module)
    {
        if (module is IGameEntityModule owned) owned.Owner = this;
        modules.Add(module);
    }

    /// <summary>The first module of this type.</summary>
    public T? GetModule<T>() where T : class => HasModule<T>(out var module) ? module : null;

    public bool HasModule<T>() where T : class => HasModule<T>(out _);

    public bool HasModule<T>([NotNullWhen(true)] out T? tModule) where T : class
    {
        foreach (var module in GetModules<T>())
        {
            tModule = module;
            return true;
        }
        tModule = null;
        return false;
    }

    public bool HasModule(Type t)
    {
        foreach (var module in modules)
            if (t.IsInstanceOfType(module)) return true;
        return false;
    }

    /// <summary>All modules of this type, in the order in which they were added.</summary>
    public ModuleSequence<T> GetModules<T>() where T : class => new(modules);

    /// <param name="modules">Is emptied and filled.</param>
    public void GetModules<T>(List<T> modules) where T : class
    {
        modules.Clear();
        foreach (var module in GetModules<T>()) modules.Add(module);
    }

    /// <summary>Disposes the modules of this type and lets them go.</summary>
    public void RemoveModules<T>() where T : class
    {
        foreach (var module in GetModules<T>())
        {
            (module as IDisposable)?.Dispose();
            if (module is IGameEntityModule owned) owned.Owner = null!;
        }
        modules.RemoveAll(static module => module is T);
    }

    public void Dispose()
    {
        if (Disposed) return;
        foreach (var module in GetModules<IDisposable>()) module.Dispose();
        foreach (var module in GetModules<IGameEntityModule>()) module.Owner = null!;
        modules.Clear();
        EntityManager = null;
        Renderer = null;
        Spatial = null;
        Disposed = true;
        currentState = GameEntityState.Undefined;
    }
}
