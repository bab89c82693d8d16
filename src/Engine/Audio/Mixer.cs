using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Engine.Audio;

/// <summary>
/// Mixes all that sounds. The sound device asks for more on a thread of its own; where there is none, the frames let time pass.
/// </summary>
public sealed class Mixer
{
    /// <summary>So many moments are mixed at once. Changes are spread over them, so that none is heard as a click.</summary>
    internal const int Step = 256;

    private readonly Channel?[] channels = new Channel?[64];
    private readonly MixerGroup[] groups;
    private readonly float[] mix = new float[Step * 2];
    private float open = 1, owed;

    public Mixer()
    {
        Master = new("Master");
        Effects = new("Master/SFX", Master);
        Surroundings = new("Master/SFX/Surroundings", Effects);
        // Players find their music at -12 decibels. There it has to carry under the effects.
        Music = new("Master/Music", Master, trim: 10);
        groups = [Master, Effects, Surroundings, Music];
    }

    public MixerGroup Master { get; }
    public MixerGroup Effects { get; }
    public MixerGroup Surroundings { get; }
    public MixerGroup Music { get; }

    /// <summary>Everything stands still and is silent.</summary>
    public bool Paused { get; set; }

    /// <summary>Gets all that is heard, left and right in turn, on the thread that mixes.</summary>
    public event Action<ReadOnlySpan<float>>? Heard;

    public MixerGroup? Find(string path) => Array.Find(groups, group => group.Path == path);

    /// <returns>False if so much sounds that one more would not be heard.</returns>
    internal bool Join(Channel channel)
    {
        var place = Array.IndexOf(channels, null);
        if (place >= 0) Volatile.Write(ref channels[place], channel);
        return place >= 0;
    }

    /// <summary>The next moments, left and right in turn.</summary>
    internal ReadOnlySpan<float> Next()
    {
        Array.Clear(mix);
        var (before, after) = (open, Paused ? 0 : 1);
        open = after;
        if (before > 0 || after > 0)
        {
            foreach (ref var channel in channels.AsSpan())
                if (Volatile.Read(ref channel) is { } playing && !playing.AddTo(mix)) Volatile.Write(ref channel, null);
            for (var i = 0; i < mix.Length; i++) mix[i] = Finish.Limit(mix[i] * float.Lerp(before, after, (float)i / mix.Length));
        }
        Heard?.Invoke(mix);
        return mix;
    }

    /// <summary>Lets time pass without a sound device, so that sounds end when they should.</summary>
    /// <param name="patiently">It waits for the disk, so that the same is heard each time.</param>
    public void Pass(float seconds, bool patiently = true)
    {
        for (owed += seconds * Clip.Rate; owed >= Step; owed -= Step)
        {
            if (patiently) PageReader.CatchUp();
            Next();
        }
    }
}
