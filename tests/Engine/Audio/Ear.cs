using Halvorn.Engine.Audio;
using Halvorn.Engine.Audio.Synthesis;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine.Audio;

/// <summary>A world without a sound device, and a record of all that would be heard.</summary>
internal sealed class Ear
{
    private const float Frame = 1 / 30f;

    private readonly List<float> left = [], right = [];

    public Ear() => Mixer.Heard += Record;

    public World World { get; } = new(new Clock());
    public Mixer Mixer => World.System<Mixer>();

    /// <summary>A tone of even strength, 0.2 unless told otherwise, whose end leads into its beginning.</summary>
    public static Sound Tone(float hertz = 440, float strength = 0.2f)
    {
        float[] wave = [.. Enumerable.Range(0, Clip.Rate / 10).Select(i => strength * MathF.Cos(MathF.Tau * hertz * i / Clip.Rate))];
        return new("tone", new Clip(wave, wave, Loops: true));
    }

    public AudioSource Play(Sound sound, bool loop = true)
    {
        var source = World.Create("source").Add(new AudioSource { Sound = sound, Loop = loop });
        World.RunStarts();
        source.Play();
        return source;
    }

    /// <summary>Records no more.</summary>
    public void Stop() => Mixer.Heard -= Record;

    /// <summary>What comes out on both sides within this time.</summary>
    /// <param name="patiently">Time stands still while something is read.</param>
    public (float[] Left, float[] Right) Hear(float seconds, bool patiently = true)
    {
        left.Clear();
        right.Clear();
        for (var passed = 0f; passed < seconds - Frame / 2; passed += Frame)
        {
            World.RunLateUpdates();
            Mixer.Pass(Frame, patiently);
        }
        return ([.. left], [.. right]);
    }

    /// <summary>How strong it is on the left, and on the right, once all changes are done.</summary>
    public (float Left, float Right) Strength()
    {
        Hear(0.1f);
        var (heardLeft, heardRight) = Hear(0.1f);
        return (heardLeft.Max(), heardRight.Max());
    }

    private void Record(ReadOnlySpan<float> heard)
    {
        for (var i = 0; i < heard.Length; i += 2)
        {
            left.Add(heard[i]);
            right.Add(heard[i + 1]);
        }
    }
}
