using Halvorn.Engine.Audio.Recipes;

namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>One voice of an instrument: where its waves come from and what happens to them.</summary>
public sealed record Layer(Source Source)
{
    public Tuning Pitch { get; init; } = Tuning.AsPlayed;
    public Curve Loud { get; init; } = Curve.One;
    public float Pan { get; init; }

    /// <summary>Seconds until it sounds in full.</summary>
    public float Soft { get; init; } = 0.002f;

    /// <summary>Seconds until a struck or plucked voice has died away; 0 for one that is held.</summary>
    public float Fall { get; init; }

    /// <summary>Seconds that a held voice takes to end.</summary>
    public float Ring { get; init; } = 0.04f;

    public IReadOnlyList<Colour> Colours { get; init; } = [];

    /// <summary>How narrow noise and filters are.</summary>
    public float Tight { get; init; } = 1;

    /// <summary>Vowels that it goes through, such as "ao".</summary>
    public string Vowels { get; init; } = "";

    /// <summary>Size of the mouth: 1 a person, 0.6 an elephant, 1.6 a bird.</summary>
    public float Mouth { get; init; } = 1;

    public Swing Vibrato { get; init; }
    public Swing Growl { get; init; }
    public Swing Bell { get; init; }
    public float Rough { get; init; }
    public float Drive { get; init; }

    /// <summary>This layer with one more setting read from its line.</summary>
    public Layer With(string setting, Line line) => setting switch
    {
        "soft" => this with { Soft = line.Number(setting) },
        "fall" => this with { Fall = line.Number(setting) },
        "ring" => this with { Ring = line.Number(setting) },
        "low" => this with { Colours = [.. Colours, new(FilterKind.Low, line.Read(setting, Tuning.Read))] },
        "high" => this with { Colours = [.. Colours, new(FilterKind.High, line.Read(setting, Tuning.Read))] },
        "band" => this with { Colours = [.. Colours, new(FilterKind.Band, line.Read(setting, Tuning.Read))] },
        "tight" => this with { Tight = line.Number(setting) },
        "vowel" => this with { Vowels = line.Read(setting, vowels => vowels.All("aeiou".Contains) ? vowels : throw new FormatException()) },
        "mouth" => this with { Mouth = line.Number(setting) },
        "vibrato" => this with { Vibrato = ReadSwing(line) },
        "growl" => this with { Growl = ReadSwing(line) },
        "bell" => this with { Bell = ReadSwing(line) },
        "rough" => this with { Rough = line.Number(setting) },
        "drive" => this with { Drive = line.Number(setting) },
        _ => throw line.Wrong($"unknown setting \"{setting}\""),
    };

    private static Swing ReadSwing(Line line) => new(line.Number("rate"), line.Number("depth"));
}
