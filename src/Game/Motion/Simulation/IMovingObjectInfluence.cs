using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Simulation;

/// <summary>Something that pushes those who move: it is evaluated for one of them, then applied to that one.</summary>
public interface IMovingObjectInfluence
{
    Vector2D Force { get; }
    float Torque { get; }

    void Evaluate(IMovingObject target);
    void Apply(IMovingObject target);
}
