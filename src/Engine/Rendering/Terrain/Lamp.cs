using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>Lights up its surroundings at night. A park may have any number of them.</summary>
public sealed class Lamp : Component
{
    /// <summary>How far its light goes, in cells.</summary>
    public const float Reach = 3.4f;

    private readonly Action move;
    private float strength = 1;

    public Lamp() => move = Move;

    public float Strength
    {
        get => strength;
        set { strength = value; if (Running) Move(); }
    }

    /// <summary>Where its light was drawn last.</summary>
    internal Vector2 Place { get; private set; }

    protected internal override void OnEnable()
    {
        World.System<RenderStage>().Lamps.Add(this);
        Object.Changed += move;
        Move();
    }

    protected internal override void OnDisable()
    {
        World.System<RenderStage>().Lamps.Remove(this);
        World.System<RenderStage>().ChangedLights.Add(Place);
        Object.Changed -= move;
    }

    private void Move()
    {
        var stage = World.System<RenderStage>();
        stage.ChangedLights.Add(Place);
        Place = new Vector2(Transform.Position.X, Transform.Position.Z);
        stage.ChangedLights.Add(Place);
    }
}
