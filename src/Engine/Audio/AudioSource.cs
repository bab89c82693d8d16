using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Audio;

/// <summary>Makes its object heard, one sound at a time.</summary>
public class AudioSource : Component
{
    private readonly Channel channel = new();

    public Sound? Sound { get; set; }
    public bool Loop { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>How fast it plays, and so how high it sounds.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>From -1, on the left, to 1.</summary>
    public float Pan { get; set; }

    /// <summary>How far from the camera it is heard; 0: everywhere alike.</summary>
    public float Reach { get; set; }

    /// <summary>Without one it belongs to the effects.</summary>
    public MixerGroup? Group { get; set; }

    public bool Playing => channel.Playing;

    /// <summary>Begins its sound, in place of what it plays.</summary>
    public virtual void Play()
    {
        if (Sound is null || !Running) return;
        var mixer = World.System<Mixer>();
        Place();
        channel.Group = Group ?? mixer.Effects;
        channel.Start(mixer, Sound.NextTake(), Loop);
    }

    public virtual void Stop() => channel.Stop();

    protected internal override void OnLateUpdate(float seconds) => Place();

    protected internal override void OnDisable() => Stop();

    private void Place()
    {
        var (near, side) = (1f, 0f);
        if (Reach > 0 && World.System<RenderStage>().MainCamera is { } camera)
        {
            var way = Transform.Position - camera.Transform.Position;
            var distance = MathF.Max(way.Length(), 0.01f);
            near = MathF.Max(0, 1 - distance / Reach);
            side = Vector3.Dot(way, camera.Transform.Right) / distance;
        }
        (channel.Volume, channel.Pitch, channel.Pan) = (Volume * near, Pitch, Math.Clamp(Pan + side, -1, 1));
    }
}
