using Halvorn.Core.Service;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Rendering.Lighting;

/// <summary>Lets what is below it fly only at night, such as glow-worms. A small device is spared them.</summary>
public sealed class NoctariumParticles : Component
{
    /// <summary>Without any, all that are below it.</summary>
    public List<ParticleEmitter> Particles { get; set; } = [];

    protected override void OnStart()
    {
        if (Particles.Count == 0) Particles = [.. Object.FindAllBelow<ParticleEmitter>()];
        if (ServiceLocator.GetService<ISettingsManager>().Settings.LowMemoryActive)
        {
            Object.ActiveSelf = false;
            return;
        }
        ClampedRealtimeDayNightCycle.NightStarted += NightStarted;
        ClampedRealtimeDayNightCycle.NightEnded += NightEnded;
        if (ClampedRealtimeDayNightCycle.IsNight) NightStarted(true);
        else NightEnded(true);
    }

    protected override void OnDestroy()
    {
        ClampedRealtimeDayNightCycle.NightStarted -= NightStarted;
        ClampedRealtimeDayNightCycle.NightEnded -= NightEnded;
    }

    /// <param name="init">It is night already, and they are everywhere.</param>
    private void NightStarted(bool init)
    {
        foreach (var emitter in Particles)
        {
            emitter.Warm = init;
            emitter.Play();
        }
    }

    private void NightEnded(bool init) => Particles.ForEach(static emitter => emitter.Stop());
}
