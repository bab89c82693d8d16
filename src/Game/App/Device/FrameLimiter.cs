using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Device;

/// <summary>Gives a scene a frame rate of its own.</summary>
public sealed class FrameLimiter : Component
{
    /// <summary>0 for as many as the machine makes.</summary>
    public int targetFPS { get; set; } = 60;

    // Loading sets the pace too, and this has the last word.
    protected override void OnUpdate(float seconds) => World.System<Pace>().FrameRate = Math.Max(0, targetFPS);
}
