using Halvorn.Fennic.Rendering.Animation.Events;

namespace Halvorn.Fennic.Rendering.Animation.Config;

/// <summary>Something that happens at one moment of an animation: a tool appears, a part of the figure vanishes.</summary>
public sealed class AnimationEventConfig
{
    public string Name { get; set; } = "";

    /// <summary>Counted as the animation's own frames are.</summary>
    public float Frame { get; set; }

    /// <summary>"attachment" and "visibility" are carried out; listeners hear of all.</summary>
    public string Type { get; set; } = "";

    /// <summary>The animations in which it happens.</summary>
    public List<long> Referencing { get; set; } = [];

    /// <summary>The thing that appears, or the part of the figure.</summary>
    public string? OverrideSourceID { get; set; }

    /// <summary>Where the thing is hung.</summary>
    public string? TargetNode { get; set; }

    public bool IsVisible { get; set; }

    /// <summary>The figure stays like this: it has to put its tool away, however early it stops working.</summary>
    public bool Lasts => Type == "visibility";

    /// <summary>What listeners are told each time.</summary>
    internal AnimationEventEventArgs Message => field ??= new(this);
}
