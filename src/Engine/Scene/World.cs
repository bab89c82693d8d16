using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;

namespace Halvorn.Engine.Scene;

/// <summary>All objects, and the stages of a frame that concern them. The host of the window calls the stages in order.</summary>
public sealed class World
{
    private const float StepLength = 0.02f;
    private const int MostSteps = 10;

    private readonly Roll fixedSteps = new(), updates = new(), lateUpdates = new();
    private readonly List<Component> starting = [], buriedComponents = [];
    private readonly List<SceneObject> buriedObjects = [];
    private readonly Dictionary<Type, object> systems = [];
    private float stepsOwed;

    [ThreadStatic] private static World? current;

    public World(Clock clock)
    {
        (Clock, Routines) = (clock, new Routines(clock));
        current = this;
    }

    /// <summary>The latest world made on this thread, for code that no component tells where it is.</summary>
    public static World Current => current ?? throw new InvalidOperationException("This thread has made no world.");

    public Clock Clock { get; }
    public Routines Routines { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    internal event Action? FixedStepDone;

    /// <summary>What a layer of the engine keeps for the whole world, such as all things to be drawn. Made when it is first asked for.</summary>
    public T System<T>() where T : class, new()
    {
        if (!systems.TryGetValue(typeof(T), out var system)) systems[typeof(T)] = system = new T();
        return (T)system;
    }

    public SceneObject Create(string name, SceneObject? parent = null) => parent?.Create(name) ?? new SceneObject(this, name, null);

    /// <summary>The first running component of a class or interface, in the order of the objects.</summary>
    public T? Find<T>() where T : class => FindAll<T>().FirstOrDefault();

    public IEnumerable<T> FindAll<T>(bool hidden = false) where T : class => RootList.SelectMany(root => root.FindAllBelow<T>(hidden));

    /// <summary>The first active object of this name; those at the top come first.</summary>
    public SceneObject? Find(string name) =>
        RootList.Find(root => root.Name == name && root.Active) ?? RootList.Select(root => Below(root, name)).FirstOrDefault(found => found is not null);

    public void RunFixedSteps()
    {
        stepsOwed = MathF.Min(stepsOwed + Clock.Delta, StepLength * MostSteps);
        for (; stepsOwed >= StepLength; stepsOwed -= StepLength)
        {
            fixedSteps.Call(static (component, seconds) => component.OnFixedStep(seconds), StepLength);
            Routines.ResumeFixedStep();
            FixedStepDone?.Invoke();
        }
    }

    public void RunStarts()
    {
        // What a start creates is started in the same frame.
        for (var i = 0; i < starting.Count; i++) starting[i].Start();
        starting.Clear();
    }

    public void RunUpdates() => updates.Call(static (component, seconds) => component.OnUpdate(seconds), Clock.Delta);

    public void RunLateUpdates() => lateUpdates.Call(static (component, seconds) => component.OnLateUpdate(seconds), Clock.Delta);

    /// <summary>Clears away what was destroyed during the frame.</summary>
    public void ClearAway()
    {
        for (var i = 0; i < buriedComponents.Count; i++) buriedComponents[i].End();
        buriedComponents.Clear();
        for (var i = 0; i < buriedObjects.Count; i++) buriedObjects[i].End();
        buriedObjects.Clear();
    }

    internal void Bury(SceneObject gone) => buriedObjects.Add(gone);
    internal void Bury(Component gone) => buriedComponents.Add(gone);
    internal void StartLater(Component component) => starting.Add(component);

    internal void Join(Component component, Hooks hooks)
    {
        if (hooks.FixedStep) fixedSteps.Add(component);
        if (hooks.Update) updates.Add(component);
        if (hooks.LateUpdate) lateUpdates.Add(component);
    }

    internal void Leave(Component component, Hooks hooks)
    {
        if (hooks.FixedStep) fixedSteps.Remove(component);
        if (hooks.Update) updates.Remove(component);
        if (hooks.LateUpdate) lateUpdates.Remove(component);
    }

    /// <summary>A hook that fails ends alone; the frame goes on.</summary>
    internal static void Guard(Action hook)
    {
        try { hook(); }
        catch (Exception error) { Log.Exception(error); }
    }

    internal static void Guard<T1, T2>(Action<T1, T2> hook, T1 one, T2 other)
    {
        try { hook(one, other); }
        catch (Exception error) { Log.Exception(error); }
    }

    internal static void Guard<T>(Action<T> hook, T state)
    {
        try { hook(state); }
        catch (Exception error) { Log.Exception(error); }
    }

    private static SceneObject? Below(SceneObject at, string name)
    {
        if (!at.Active) return null;
        foreach (var child in at.Children)
            if ((child.Name == name && child.Active ? child : Below(child, name)) is { } found) return found;
        return null;
    }
}
