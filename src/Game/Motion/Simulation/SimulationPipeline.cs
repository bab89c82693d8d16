using Halvorn.Fennic.Motion.Bodies;

namespace Halvorn.Fennic.Motion.Simulation;

/// <summary>Runs the stages of a simulation in steps that are never longer than <see cref="TimeStep"/>.</summary>
public class SimulationPipeline
{
    public delegate void SimStage(ISimulationTarget target, float dt);

    public List<SimStage> Stages { get; set; } = [];
    public bool FixedTimeStep { get; set; } = true;

    /// <summary>To be set before the first advance.</summary>
    public float TimeStep { get; set; }

    /// <summary>Time beyond it is dropped: the simulation slows down rather than falls behind.</summary>
    public float TimeLagHardcap { get; set; } = 0.066f;

    public float UnprocessedTime { get; private set; }

    /// <summary>Runs the whole steps that fit and keeps the rest; a backlog of one step at most runs as one short step.</summary>
    public void Advance(ISimulationTarget target, float deltaTime)
    {
        var stages = Stages.Count;
        UnprocessedTime = MathF.Min(UnprocessedTime + deltaTime, TimeLagHardcap);
        if (UnprocessedTime <= TimeStep)
        {
            Step(UnprocessedTime);
            UnprocessedTime = 0;
            return;
        }

        if (TimeStep <= 0) throw new InvalidOperationException("The pipeline has no time step.");
        while (UnprocessedTime >= TimeStep)
        {
            UnprocessedTime -= TimeStep;
            Step(TimeStep);
        }

        void Step(float dt)
        {
            for (var i = 0; i < stages; i++) Stages[i](target, dt);
        }
    }
}
