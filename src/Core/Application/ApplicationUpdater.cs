namespace Halvorn.Core.Application;

/// <summary>The game's own loop, called by the engine's. Who joins during a pass is called in the same one.</summary>
public sealed class ApplicationUpdater : IUpdater
{
    private readonly List<IUpdatable> updatables = [];

    public void AddUpdatable(IUpdatable updatable) => updatables.Add(updatable);

    public void RemoveUpdatable(IUpdatable updatable) => updatables.Remove(updatable);

    public void Update(float dtime) => Pass(static (updatable, dtime) => updatable.TimedUpdate(dtime), dtime);

    public void FixedStep(float dtime) => Pass(static (updatable, dtime) => updatable.OnFixedStep(dtime), dtime);

    private void Pass(Func<IUpdatable, float, bool> step, float dtime)
    {
        for (var i = 0; i < updatables.Count;)
        {
            var updatable = updatables[i];
            if (step(updatable, dtime)) i++;
            // It may have removed itself already: then another one stands in its place.
            else if (i < updatables.Count && updatables[i] == updatable) updatables.RemoveAt(i);
        }
    }
}
