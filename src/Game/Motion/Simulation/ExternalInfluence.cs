/*
 * Works out a force for one mover at a time and hands it over. Evaluate stores the result in Force
 * and Apply passes on what is stored, so the two have to be called in turn for the same target.
 */
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Simulation;

/// <summary>A field of force over an enclosure.</summary>
public abstract class ExternalInfluence : IMovingObjectInfluence
{
    private List<IMovingObject>? ignored;

    /// <summary>On whoever was evaluated last.</summary>
    public Vector2D Force { get; private set; }

    public virtual float Torque => 0;
    public bool IsInfluential => Force.IsNonZero;

    public abstract Rectangle2D Bounds { get; }
    public abstract bool IsDone { get; }

    public abstract void Update(float dt);
    public abstract Vector2D EvaluateAtPosition(IPositionProvider sample);

    public void Ignore(IMovingObject target) => (ignored ??= []).Add(target);

    /// <summary>
    /// An ignored target gets zero, which also wipes the force of the one before.
    /// </summary>
    public virtual void Evaluate(IMovingObject target) =>
        Force = ignored?.Contains(target) == true ? Vector2D.Zero : EvaluateAtPosition(target);

    public virtual void Apply(IMovingObject target)
    {
        if (IsInfluential) target.ApplyExternalForce(target.Position, Force);
    }
}
