using System.Collections;
using Halvorn.Engine.Timing;

namespace Halvorn.Engine.Scene;

/// <summary>
/// What an object can do. Its hooks run on the main thread in this order: created once when its object is first active, enabled,
/// started before its first frame, updated each frame, updated late once everything has moved, disabled, destroyed.
/// </summary>
public abstract class Component
{
    private readonly Hooks hooks;
    private SceneObject? owner;
    private bool enabled = true, created, started;

    protected Component() => hooks = Hooks.Of(GetType());

    public SceneObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} is on no object yet.");
    public Transform Transform => Object.Transform;
    public World World => Object.World;
    public bool Destroyed { get; private set; }

    internal bool IsOnObject => owner is not null;

    /// <summary>Its own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            if (owner is not null) Settle();
        }
    }

    /// <summary>It is switched on, and so is everything above it.</summary>
    public bool Running { get; private set; }

    public void Destroy()
    {
        if (Destroyed) return;
        World.Bury(this);
        MarkDestroyed();
    }

    /// <summary>Runs its first step at once; the rest as it yields, until this component is disabled.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = World.Routines.Start(steps, this);
        // An answer may arrive after its window is gone: nobody would end it any more.
        if (Destroyed) routine.Stop();
        return routine;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => World.Routines.StopAll(this);

    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnFixedStep(float seconds) { }
    protected internal virtual void OnUpdate(float seconds) { }
    protected internal virtual void OnLateUpdate(float seconds) { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }

    /// <summary>An object directly below has come, gone, changed its place among the others, or was switched on or off.</summary>
    protected internal virtual void OnChildrenChanged() { }

    internal void Join(SceneObject owner)
    {
        if (this.owner is not null) throw new InvalidOperationException($"{GetType().Name} is on \"{this.owner.Name}\" already.");
        this.owner = owner;
    }

    internal void Settle()
    {
        var running = enabled && !Destroyed && Object.Active;
        if (!created && Object.Active && !Destroyed)
        {
            created = true;
            World.Guard(static self => self.OnCreate(), this);
            // The hook may have switched or destroyed it.
            running = enabled && !Destroyed && Object.Active;
        }
        if (Running == running) return;
        Running = running;
        if (running)
        {
            World.Guard(static self => self.OnEnable(), this);
            if (!Running) return;
            if (started) World.Join(this, hooks);
            else World.StartLater(this);
        }
        else
        {
            World.Leave(this, hooks);
            StopAllRoutines();
            World.Guard(static self => self.OnDisable(), this);
        }
    }

    internal void Start()
    {
        if (!Running || started) return;
        started = true;
        World.Guard(static self => self.OnStart(), this);
        if (Running) World.Join(this, hooks);
    }

    internal void TellChildrenChanged()
    {
        if (created && !Destroyed) World.Guard(static self => self.OnChildrenChanged(), this);
    }

    internal void MarkDestroyed()
    {
        if (Destroyed) return;
        Destroyed = true;
        Settle();
    }

    internal void End()
    {
        if (created) World.Guard(static self => self.OnDestroy(), this);
        created = false;
        Object.Remove(this);
    }
}
