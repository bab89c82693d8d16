using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Debug;

/// <summary>Lets the game's time run slower or faster for as long as it is there, to watch a motion or to be done with it.</summary>
public sealed class TimeScaler : Component
{
    public float TimeScale { get; set => field = Math.Clamp(value, 0, 10); } = 1;

    protected override void OnUpdate(float seconds) => World.Clock.Scale = TimeScale;

    protected override void OnDisable() => World.Clock.Scale = 1;
}
