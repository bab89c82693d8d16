using Halvorn.Engine.Animation;

namespace Halvorn.Fennic.Rendering.Models.Motions;

/// <summary>All that figures of one kind can do: how they get about, and their clips by name.</summary>
public sealed class Repertoire(Gait onLand, Gait inWater, Gait? inAir, params ReadOnlySpan<Clip> clips)
{
    private readonly Dictionary<string, Clip> clips =
        new[] { onLand, inWater, inAir }.SelectMany(gait => new[] { gait?.Idle, gait?.Walk, gait?.Run }).OfType<Clip>().Distinct()
            .Concat(clips.ToArray()).ToDictionary(clip => clip.Name);

    public Gait OnLand => onLand;
    public Gait InWater => inWater;

    /// <summary>Missing for all that can't fly.</summary>
    public Gait? InAir => inAir;

    public IReadOnlyDictionary<string, Clip> Clips => clips;

    public Clip this[string name] => clips[name];
}
