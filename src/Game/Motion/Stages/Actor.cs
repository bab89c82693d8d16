using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Stages;

/// <summary>Somebody on a stage: what moves his figure, and the body that stands for him there.</summary>
public sealed class Actor(AbstractMotionModule motion)
{
    public AbstractMotionModule Motion => motion;
    public Body Body { get; } = motion.Body;

    /// <summary>Where the body was when the step began.</summary>
    internal Vector2D Before { get; set; }
}
