using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Simulation;

/// <summary>A ring that spreads and fades, and pushes away whoever is just behind its front: it clears the place of a new object.</summary>
public class RadialShockWave(IPositionProvider pos, float force, float range, float duration) : TemporaryExternalInfluence(duration)
{
    private const float CalmRadius = 0.25f;

    private float radius;

    public override Rectangle2D Bounds => Rectangle2D.FromCenterRadius(pos.Position, radius);

    public override void Update(float dt)
    {
        base.Update(dt);
        radius = Progress * range;
    }

    public override Vector2D EvaluateAtPosition(IPositionProvider sample)
    {
        var away = sample.Position - pos.Position;
        float fade = 1 - radius / range, distance = away.Length;
        if (fade < 0 || distance < CalmRadius || distance > radius) return Vector2D.Zero;
        return away * (fade * SampleUnitWave(CgMath.Saturate(distance / radius)) * force / distance);
    }

    private static float SampleUnitWave(float t) => (float)(Math.Sin(t * Math.PI) * t);
}
