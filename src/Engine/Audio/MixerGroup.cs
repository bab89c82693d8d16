namespace Halvorn.Engine.Audio;

/// <summary>Sounds whose volume is set together.</summary>
public sealed class MixerGroup
{
    /// <summary>From here on nothing is heard, in decibels.</summary>
    public const float Silent = -80;

    private readonly MixerGroup? above;
    private readonly float trim;
    private volatile float gain;

    /// <param name="path">Its name, after that of the group that it belongs to.</param>
    /// <param name="trim">Decibels that it is louder than its volume says.</param>
    internal MixerGroup(string path, MixerGroup? above = null, float trim = 0)
    {
        (Path, this.above, this.trim) = (path, above, trim);
        Volume = 0;
    }

    public string Path { get; }

    /// <summary>In decibels: 0 is full.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            gain = value <= Silent ? 0 : MathF.Pow(10, (value + trim) / 20);
        }
    }

    /// <summary>The factor for all that sounds in it.</summary>
    internal float Gain => gain * (above?.Gain ?? 1);
}
