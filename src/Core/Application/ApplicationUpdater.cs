namespace Halvorn.Core.Application;

/// <summary>The game's own loop, called by the engine's. Who joins during a pass is called in the same one.</summary>
public sealed class ApplicationUpdater : IUpdater
{
    private readonly List<IUpdatable> updatables = [];

    /// <summary>Whose turn comes next. It follows when somebody before it leaves, so that nobody is left out.</summary>
    private int next;

    public void AddUpdatable(IUpdatable updatable) => updatables.Add(updatable);

    public void RemoveUpdatable(IUpdatable updatable)
    {
        var place = updatables.IndexOf(updatable);
        if (place < 0) return;
        updatables.RemoveAt(place);
        if (place < next) next--;
    }

    public void Update(float dtime) => Pass(static (updatable, dtime) => updatable.TimedUpdate(dtime), dtime);

    public void FixedStep(float dtime) => Pass(static (updatable, dtime) => updatable.OnFixedStep(dtime), dtime);

    private void Pass(Func<IUpdatable, float, bool> step, float dtime)
    {
        for (next = 0; next < updatables.Count;)
        {
            var updatable = updatables[next++];
            if (!step(updatable, dtime)) RemoveUpdatable(updatable);
        }
    }
}
