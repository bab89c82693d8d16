using System.Numerics;

namespace Halvorn.Fennic.Rendering.Animation.Config;

/// <summary>Something that a figure can do.</summary>
public sealed class AutoAnimationAnimConfig
{
    /// <summary>By which others ask for it.</summary>
    public string Name { get; set; } = "";

    /// <summary>By which events and followers refer to it.</summary>
    public long Id { get; set; }

    /// <summary>The clip that shows it, if that has another name.</summary>
    public string? Clip { get; set; }

    public string ClipName => Clip ?? Name;

    /// <summary>The state in which the figure is afterwards.</summary>
    public string? TargetState { get; set; }

    /// <summary>How often the figure does it by itself, compared with the others of the state.</summary>
    public float Chance { get; set; }

    /// <summary>Whoever wants something else need not wait for its end.</summary>
    public bool Abortable { get; set; }

    /// <summary>The frames of events at its beginning and end.</summary>
    public int StartFrame { get; set; }

    /// <inheritdoc cref="StartFrame"/>
    public int StopFrame { get; set; }

    /// <summary>Where the figure stands, seen from the thing that it uses.</summary>
    public Vector3 StartPosition { get; set; }

    /// <summary>How it is turned there, in degrees.</summary>
    public Vector3 StartRotation { get; set; }

    /// <summary>How far before the spot it stands.</summary>
    public float Offset { get; set; }

    /// <summary>The animation of another figure that it accompanies.</summary>
    public long? MasterAnimation { get; set; }

    /// <summary>The entity of an import that it belongs to.</summary>
    public long Owner { get; set; }

    /// <summary>Where it is listed. None until a figure has learnt it.</summary>
    public AutoAnimationConfig? Source { get; internal set; }

    public override string ToString() => Name;
}
