using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>A job that does nothing until it is cancelled. Subclasses say what more there is to it.</summary>
public class BehaviourJob : IBehaviourJob
{
    public bool DoneForced { get; set; }
    public bool JobStarted { get; set; }

    /// <summary>Gives back what was taken for it, however it ends.</summary>
    public Action? OnRelease { get; set; }

    public virtual void Start(GameEntity entity, IAgentController controller, Frustum? planes) => JobStarted = true;
    public virtual bool IsDone(GameEntity entity, IAgentController controller) => DoneForced;
    public virtual void Update(GameEntity entity, IAgentController controller, float dtime) { }
    public virtual void Stop(GameEntity entity, IAgentController controller) { }

    public virtual void Release()
    {
        var release = OnRelease;
        OnRelease = null;
        release?.Invoke();
    }

    /// <summary>Makes a job that is over as good as new: who does the same again and again needs only one.</summary>
    public virtual BehaviourJob Again()
    {
        (DoneForced, JobStarted) = (false, false);
        return this;
    }

    public virtual string PrintDebugInfo() => "";
}
